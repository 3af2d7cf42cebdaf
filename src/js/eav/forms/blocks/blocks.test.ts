/** @jest-environment node */
import { EavModelEditNetworkLayer } from '@/eav/requests';
import { asFetchError } from '@/services/network';
import { aRecord, initDataOf } from '../../../../../local-platform/samples';
import { signedInPlatform } from '../../../../../test/unit/platform';
import {
  AbstractCompositionCustomForm,
  AbstractFieldPhoneFormController,
  AbstractFieldTextFormController,
  AbstractFilterFieldPhoneFormController,
  AbstractFilterFormController,
  BlockForFormsStore,
  BlocksOfFieldsStore,
  convertFieldToFormController,
  DefaultBlocksOfFieldsStore,
  type FieldErrors,
  type FieldOptions,
  type FormOptions,
  getChangedFields,
  type TemplateBlocks,
} from '..';

const props = (
  key: string,
  formOptions: Partial<FormOptions> = {},
  fieldOptions: Partial<FieldOptions> = {},
) => AbstractFilterFormController.getRandomConstructorProps({ key, formOptions, fieldOptions });
const text = (key: string, value = '', ...options: [Partial<FormOptions>?, Partial<FieldOptions>?]) => {
  const field = new AbstractFieldTextFormController({ ...props(key, ...options), storeProps: { value } });
  field.onLayout({ height: 100, width: 390, x: 0, y: 0 });
  return field;
};
const type = (field: AbstractFieldTextFormController, value: string) =>
  field.store.selectedItems[0]!.setValue(value);
const group = (key: string, ...forms: AbstractFilterFormController[]) =>
  new AbstractCompositionCustomForm({ key, forms });
const blocks = (...all: AbstractFilterFormController[][]) =>
  all.map((forms, index) => ({ key: String(index), blocks: new BlockForFormsStore(forms) }));

describe('one block', () => {
  test('a block without fields asks for nothing and gives nothing', () => {
    const empty = new BlockForFormsStore([]);
    expect([empty.selected, empty.isRequiredFieldsSelected, empty.checkRequiredSelected()]).toEqual([
      false,
      true,
      true,
    ]);
    expect([empty.getFilterValues(), empty.getFilterViewState(), empty.getEntitiesForCreate(1)]).toEqual([
      [],
      {},
      [],
    ]);
  });

  test('knows its required fields within groups, and whom to except', () => {
    const name = text('name', '', { required: true });
    const block = new BlockForFormsStore([group('who', name, text('note'))]);
    expect(block.getRequirementForms).toEqual([name]);
    expect([
      block.isRequiredFieldsSelected,
      block.getFieldsByExternalIds(new Set(['name', 'who'])).length,
    ]).toEqual([false, 1]);
    type(name, 'Анна');
    expect([block.isRequiredFieldsSelected, block.allFormsFilled(undefined)]).toEqual([true, true]);
  });

  test('filters by what is chosen, inverted or not, and remembers it', () => {
    const phone = (key: string, fieldOptions = {}) =>
      new AbstractFilterFieldPhoneFormController({
        ...props(key, {}, { structure_type: 'terms', ...fieldOptions }),
        storeProps: { selectedItems: [{ value: 9161234567 }] },
      });
    const [plain, inverted, hidden] = [phone('a'), phone('b'), phone('c', { excludeInFilter: true })];
    inverted.setInverted(true);
    const block = new BlockForFormsStore([plain, inverted, hidden]).getClone();
    const entry = { structure_type: 'terms', values: [{ code_id: '+7', phone: 9161234567 }] };
    expect(block.getFilterValues()).toStrictEqual([
      { ...entry, external_id: 'a' },
      { ...entry, external_id: 'b', invert: true },
    ]);
    expect(Object.keys(block.getFilterViewState())).toEqual(['a', 'b']);
  });
});

describe('the form of a page', () => {
  test('finds groups and their members, and folds a body of which the last word counts', () => {
    const store = new (class extends DefaultBlocksOfFieldsStore {
      override getSpecificEntities() {
        return { template_id: 7, a: 'своё' };
      }
    })(
      blocks(
        [text('a', 'раз'), group('g', text('b', 'два'))],
        [text('b', 'три'), text('c', 'нет', {}, { excludeInCreate: true })],
      ),
    );
    expect([...store.mapFields.keys()]).toEqual(['a', 'b', 'g', 'c']);
    expect([...store.getFields(['a', 'b']).values()].map((field) => field.text)).toEqual(['раз', 'три']);
    expect(store.getEntityToCreate(1)).toEqual({ template_id: 7, a: 'раз', b: 'три' });
    const clone = store.getClone();
    type(clone.mapFields.get('a') as AbstractFieldTextFormController, 'другое');
    expect(store.mapFields.get('a')?.text).toBe('раз');
  });

  const list = { scrollToOffset: jest.fn() };
  beforeEach(() => list.scrollToOffset.mockClear());
  const page = (...fields: AbstractFilterFormController[][]) =>
    new BlocksOfFieldsStore({ blocks: blocks(...fields), ref: { current: list } });

  test('marks every empty required field and scrolls to the first', () => {
    const required = { required: true };
    const store = page(
      [text('a', 'есть', required), text('b')],
      [text('c'), text('d', '', required), text('e', '', required)],
    );
    expect(store.checkRequiredSelected()).toBe(false);
    expect([...store.mapFields.values()].filter(({ hasError }) => hasError).map(({ key }) => key)).toEqual([
      'd',
      'e',
    ]);
    expect(list.scrollToOffset.mock.calls).toEqual([[{ offset: 200, animated: true }]]);
  });

  test('places errors on visible fields, clears the others, and gives back the rest', () => {
    const store = page([text('a'), text('b', '', { multiple: true }), group('g', text('c'))]);
    store.mapFields.get('a')?.setError('старая');
    const errors: FieldErrors = { b: { 1: ['Плохо', 'Хуже'] }, c: ['Нет'] };
    expect(store.setErrors(errors)).toEqual({ c: ['Нет'] });
    expect(['a', 'b', 'c'].map((id) => store.mapFields.get(id)?.errorText)).toEqual([
      undefined,
      'Плохо',
      undefined,
    ]);
    expect(store.mapFields.get('b')?.error.values).toEqual({ 1: 'Плохо' });
    expect(store.setErrorsUsingMapFields({ a: [], b: ['Раз', 'Два'], c: ['Нет'], d: ['Чужое'] })).toEqual({
      d: 'Чужое',
    });
    expect(['a', 'b', 'c'].map((id) => store.mapFields.get(id)?.errorText)).toEqual(['error', 'Раз', 'Нет']);
  });

  test.each<[string, (store: BlocksOfFieldsStore) => unknown, number]>([
    ['a refused member of a group', (store) => store.setErrors({ f: ['Нет'], d: ['Нет'] }), 200],
    ['an empty required member', (store) => store.checkRequiredSelected(), 100],
    ['a field below a group', (store) => store.setErrors({ f: ['Нет'] }), 400],
  ])('scrolls to %s', (_, fail, offset) => {
    const stacked = group('g', text('b'), text('c', '', { required: true }), text('d'), text('e'));
    stacked.onLayout({ height: 400, width: 390, x: 0, y: 0 });
    fail(page([text('a'), stacked, text('f')]));
    expect(list.scrollToOffset.mock.calls).toEqual([[{ offset, animated: true }]]);
  });

  test('follows the template that the user’s choices name', () => {
    const [kind, rent] = [text('kind'), text('rent', '', { required: true })];
    class RealtyStore extends BlocksOfFieldsStore {
      constructor() {
        super({ blocks: blocks([kind, rent]) });
        this.templates = new Map<string, TemplateBlocks>([
          ['-1&-1', { id: -1, blocks: [{ key: '0', blocks: { forms: [kind] } }] }],
          ['аренда', { id: 12, blocks: this.blocks }],
        ]);
      }
      override get currentTemplateId() {
        return kind.text || this.defaultTemplateId;
      }
    }
    const store = new RealtyStore();
    expect([store.checkRequiredSelected(), JSON.stringify(store.getEntityToCreate(1))]).toEqual([true, '{}']);
    type(kind, 'аренда');
    expect([store.checkRequiredSelected(), store.getEntityToCreate(1)]).toEqual([
      false,
      { kind: 'аренда', template_id: 12 },
    ]);
    type(kind, 'иное');
    expect([store.visibleFields, store.setErrors({ rent: ['Нет'] })]).toEqual([[], { rent: ['Нет'] }]);
  });

  test('makes groups of its fields by name, and fields that it does not show yet', () => {
    const store = new BlocksOfFieldsStore({
      blocks: blocks([text('a'), text('b')]),
      initApplication: initDataOf('bid'),
    });
    const [named, untitled] = store.createCompositionsFields({
      blockNameInfoKeys: ['main', 'other', 'missing'],
      forms: { main: ['b', 'x', 'a'], other: [] },
      blockNameInfo: { main: { title: 'Главное' }, other: {} },
      prefixKey: 'P',
    })!;
    expect([named?.key, named?.title, named?.forms.map(({ key }) => key)]).toEqual([
      'P_main',
      'Главное',
      ['b', 'a'],
    ]);
    expect([untitled?.key, untitled?.title, untitled?.forms]).toEqual(['P_other', 'Заголовок', []]);
    store.addFieldsToMap({ field_ids: ['note', 'nothing'], model: aRecord('bid', { note: 'Торопится' }) });
    expect([store.mapFields.get('note')?.text, store.mapFields.has('nothing')]).toEqual(['Торопится', false]);
  });
});

describe('the body of a save', () => {
  const fields = (...forms: AbstractFilterFormController[]) =>
    new DefaultBlocksOfFieldsStore(blocks(forms)).mapFields;

  test('has what the fields hold now, not what their views reported last', () => {
    const [late, back, emptied, excluded] = [
      text('late', 'а'),
      text('back', 'б'),
      text('emptied', 'в'),
      text('x', 'г', {}, { excludeInCreate: true }),
    ];
    for (const field of [late, emptied, excluded]) type(field, '');
    type(late, 'последняя буква');
    const recorded = { late: 'последняя бук', back: 'бы', emptied: 'в', foreign: 1 };
    const body = getChangedFields({
      fields: fields(group('g', late, back), emptied, excluded),
      recorded,
      mainUserId: 1,
    });
    expect(body).toEqual({ late: 'последняя буква', emptied: null, foreign: 1 });
  });

  test('an emptied phone is sent as empty only when it was filled', () => {
    const phone = (value: string) =>
      new AbstractFieldPhoneFormController({ ...props('phone'), storeProps: { selectedItems: [{ value }] } });
    const bodies = ['9161234567', ''].map((value) => {
      const field = phone(value);
      field.store.selectedItems[0]!.setValue('916');
      field.store.selectedItems[0]!.clear();
      return getChangedFields({ fields: fields(field), mainUserId: 1 });
    });
    expect(bodies).toEqual([{ phone: null }, {}]);
  });
});

test('what the platform refuses is marked on its fields, and nothing of it is saved', async () => {
  await signedInPlatform();
  const initData = initDataOf('contact');
  const forms = ['main_phone', 'main_email', 'first_name'].map((id) => {
    const field = initData.template.fields.find(
      ({ external_id }: { external_id: string }) => external_id === id,
    );
    return convertFieldToFormController({ alias: 'contact', field })!;
  });
  const store = new BlocksOfFieldsStore({ blocks: blocks([group('who', ...forms)]) });
  (forms[0] as AbstractFieldPhoneFormController).store.selectedItems[0]!.setValue('916');
  type(forms[1] as AbstractFieldTextFormController, 'не почта');
  const layer = new EavModelEditNetworkLayer({ alias: 'contact', cardId: '1' });
  const failure = await layer
    .updateCard({ entity: getChangedFields({ fields: store.mapFields, mainUserId: 1 }) })
    .catch(asFetchError);
  const { errors } = (failure as ReturnType<typeof asFetchError>).attribute_json!;
  expect(store.setErrorsUsingMapFields(errors as FieldErrors)).toBeUndefined();
  expect(forms.map(({ errorText }) => Boolean(errorText))).toEqual([true, true, false]);
});
