/** @jest-environment node */
import { EAVInitApplicationData, EavInitService, type EavRecord } from '@/eav/model';
import { EavModelEditNetworkLayer, EavSearchListNetworkLayer } from '@/eav/requests';
import { api_endpoint, NetworkService } from '@/services/network';
import { dayjs } from '@/utils/dates';
import { signedInPlatform } from '../../../../test/unit/platform';
import {
  type AbstractFieldAddressFormController,
  AbstractFieldBooleanFormController,
  type AbstractFieldCategoryFormController,
  type AbstractFieldDateFormController,
  type AbstractFieldImageFormController,
  type AbstractFieldJsonFormController,
  type AbstractFieldMoneyFormController,
  type AbstractFieldNumberFormController,
  type AbstractFieldPhoneFormController,
  type AbstractFieldRelationFormController,
  type AbstractFieldStatusFormController,
  type AbstractFieldTextFormController,
  type AbstractFilterFormController,
  convertFieldToFormController,
  type FieldDefaultsConfig,
  getChangedFields,
  type IResultLocationByGeocode,
  ObservableImage,
} from '.';

const page: FieldDefaultsConfig = {
  defaultSectionItems: [],
  multipleOptions: { check: true },
  requiredOptions: { check: true },
  editableOptions: { check: true },
  textOptions: { checkRange: true, range: true },
  dateOptions: { range: true },
  needToCheckBeforeEditRequiredBeforeUpdate: false,
};

beforeAll(() => signedInPlatform('company@example.ru'));

/** Some fields belong to records of one template alone. */
async function editableRecord(alias: string, field: string) {
  const initData = new EAVInitApplicationData(await new EavInitService(alias).fetchEavInit());
  const found = await new EavSearchListNetworkLayer({ app: alias, limit: 50 }).search();
  const record = found.data.find(
    ({ model_rights, fields }) =>
      model_rights?.edit === 1 && fields.some(({ external_id }) => external_id === field),
  )!;
  return { initData, record };
}

function controllerOf(initData: EAVInitApplicationData, record: EavRecord, external_id: string) {
  const field = initData.getField(external_id)!;
  const recordField = record.fields.find((known) => known.external_id === external_id);
  const currentValues =
    field.type === 'boolean'
      ? AbstractFieldBooleanFormController.convertServerValueToMyValue(recordField, field.config)
      : recordField?.values;
  return convertFieldToFormController({
    alias: record.application.alias,
    config: page,
    field,
    currentValues,
    template: initData.template,
  })!;
}

const bodyOf = (controller: AbstractFilterFormController) =>
  getChangedFields({ fields: new Map([[controller.key, controller]]), mainUserId: 1 });

interface Case<C> {
  alias: string;
  field: string;
  edit(controller: C): void | Promise<void>;
  body: unknown;
  text: string;
  /** What an update sends for the emptied field; by default null. */
  emptied?: unknown;
}

const of = <C extends AbstractFilterFormController>(given: Case<C>) =>
  given as unknown as Case<AbstractFilterFormController>;

const typed = (text: string) => (c: AbstractFieldTextFormController) =>
  c.store.selectedItems[0]!.setValue(text);

const cases = {
  text: of({
    alias: 'bid',
    field: 'note',
    edit: typed(' Звонить после шести '),
    body: ' Звонить после шести ',
    text: ' Звонить после шести ',
  }),
  string: of({
    alias: 'contact',
    field: 'third_name',
    edit: typed('Константиновна'),
    body: 'Константиновна',
    text: 'Константиновна',
  }),
  email: of({
    alias: 'contact',
    field: 'main_email',
    edit: typed('anna@example.ru'),
    body: 'anna@example.ru',
    text: 'anna@example.ru',
  }),
  decimal: of({
    alias: 'bid',
    field: 'cv_kicker_percent',
    edit: (c: AbstractFieldNumberFormController) => c.store.model.onChangeText('12,5%'),
    body: 12.5,
    text: '12.5',
  }),
  integer: of({
    alias: 'contact',
    field: 'job_seniority',
    edit: (c: AbstractFieldNumberFormController) => c.store.model.onChangeText('1a234'),
    body: 1234,
    text: '1 234',
  }),
  money: of({
    alias: 'deal',
    field: 'costObject',
    edit: (c: AbstractFieldMoneyFormController) => c.store.selectedItems[0]!.onChangeText('2500000,5'),
    body: { currency_id: 'RUB', value: '2500000.5' },
    text: '2 500 000,500 ₽',
  }),
  date: of({
    alias: 'bid',
    field: 'date_deal_plan',
    edit: (c: AbstractFieldDateFormController) =>
      c.store.selectedItems[0]!.setTimeRange({ start: dayjs('2024-06-12T07:00:00Z') }),
    body: '2024-06-12T10:00:00.000+03:00',
    text: '12.06.2024 10:00  ',
  }),
  boolean: of({
    alias: 'bid',
    field: 'like_newbuilder',
    edit: (c: AbstractFieldBooleanFormController) => c.onChangeValue(!c.selectedItemIsTrue),
    body: expect.any(Number),
    text: expect.stringMatching(/Да|Нет/),
    emptied: 0,
  }),
  category: of({
    alias: 'contact',
    field: 'income_verification_doc',
    edit: (c: AbstractFieldCategoryFormController) => c.store.setKeys(['2']),
    body: 2,
    text: expect.any(String),
  }),
  relation: of({
    alias: 'bid',
    field: 'client',
    edit: async (c: AbstractFieldRelationFormController) => {
      const found = c.parseJSON(await c.networkProps!.itemsHelper.search('Куз'));
      c.store.setSelectedItems([found[0]!.data[0]!]);
    },
    body: { relation_alias: 'contact', relation_id: expect.any(Number) },
    text: expect.stringContaining('Куз'),
  }),
  phone: of({
    alias: 'contact',
    field: 'phone',
    edit: (c: AbstractFieldPhoneFormController) => c.store.selectedItems[0]!.setValue('8 916 123 45 67'),
    body: [{ value: 9161234567, code_id: '+7', type_id: 'mobile' }],
    text: '+7 (916) 123-4567',
  }),
  json: of({
    alias: 'contact',
    field: 'dadata_address',
    edit: (c: AbstractFieldJsonFormController) =>
      c.store.setSelectedItems([c.parseValue({ value: 'Москва, Арбат, 1' })]),
    body: { value: 'Москва, Арбат, 1' },
    text: '{"value":"Москва, Арбат, 1"}',
  }),
  image: of({
    alias: 'deal',
    field: 'check_screenshot',
    edit: async (c: AbstractFieldImageFormController) => {
      const body = new FormData();
      body.append('alias', 'deal');
      body.append('files[]', new File(['GIF8'], 'чек.gif', { type: 'image/gif' }));
      const { data } = await new NetworkService().fetch<{ data: number[] }>({
        url: `${api_endpoint}/upload`,
        method: 'POST',
        headers: { 'Content-Type': 'multipart/form-data' },
        body,
        dontStringBody: true,
      });
      const picture = ObservableImage.fromLocalFile({ localPath: 'file:///чек.gif', upload_id: data[0]! });
      picture.toggleUploaded();
      c.store.setSelectedItems([picture]);
    },
    body: [
      {
        upload_id: expect.any(Number),
        options: { rotate: 0, tags: ['not_advertise'] },
        sort: 1,
        group_id: null,
      },
    ],
    text: '',
  }),
  address: of({
    alias: 'deal',
    field: 'lawAddress',
    edit: async (c: AbstractFieldAddressFormController) => {
      const url = `${api_endpoint}/geo-suggest/get-result-by-geocode`;
      const reply = await new NetworkService().fetch<{ data: IResultLocationByGeocode }>({
        url,
        params: { query: 'Арбат' },
      });
      c.setAddress(reply.data);
      c.UndergroundsStore.setSelectedItems(c.UndergroundsStore.items.slice(1, 2));
    },
    body: expect.objectContaining({
      location_id: expect.any(Number),
      stations: expect.arrayContaining([
        {
          id: expect.any(Number),
          min_to: expect.stringMatching(/^\d+$/),
          is_main: true,
          is_foot: expect.any(Boolean),
        },
      ]),
    }),
    text: expect.stringContaining('Арбат'),
    // A stored address is never emptied.
    emptied: undefined,
  }),
};

test.each(Object.entries(cases))('%s: edited, cancelled, saved, read back, emptied', async (type, given) => {
  const { alias, field, edit, body, text } = given;
  const emptied = 'emptied' in given ? given.emptied : null;
  const { initData, record } = await editableRecord(alias, field);
  const controller = controllerOf(initData, record, field);
  expect(controller.formOptions.type).toBe(type);
  expect(bodyOf(controller)).toEqual({});

  await edit(controller);
  expect(controller.text).toEqual(text);
  controller.toInitData();
  expect(bodyOf(controller)).toEqual({});

  const save = async () => {
    const nl = new EavModelEditNetworkLayer({ alias, cardId: String(record.id) });
    const reply = await nl.updateCard({ entity: bodyOf(controller) });
    controller.applyChangesToInit();
    expect(bodyOf(controller)).toEqual({});
    return controllerOf(initData, reply.data, field);
  };
  await edit(controller);
  expect(bodyOf(controller)).toEqual({ [field]: body });
  const saved = await save();
  expect(saved.text).toEqual(text);
  expect(saved.getEntityForCreate(1)).toEqual({ type: field, value: body });

  controller.clear();
  expect(bodyOf(controller)).toEqual(emptied === undefined ? {} : { [field]: emptied });
  expect((await save()).selected).toBe(emptied !== null);
});

test('status: shown among its template’s, never changed, never sent', async () => {
  const { initData, record } = await editableRecord('deal', 'status_id');
  const controller = controllerOf(initData, record, 'status_id') as AbstractFieldStatusFormController;
  const { data } = controller.store.sections[0]!;
  expect(data[controller.status_index]?.title).toBe(record.status?.title);
  controller.store.setSelectedItems([data.at(-1)!]);
  expect([controller.checkDidChange(), controller.getEntityForCreate(1)]).toEqual([false, undefined]);
});

test('a relation whose options are null searches, and a value that names no record hides no change', () => {
  const field = {
    external_id: 'client',
    field_id: 1,
    type: 'relation',
    config: { settings: { options: null } },
  };
  const controller = convertFieldToFormController({
    alias: 'bid',
    config: page,
    field: field as never,
    currentValues: [{ value: null }, { value: { id: 6 } }],
  }) as AbstractFieldRelationFormController;
  expect(controller.networkProps).toBeDefined();
  expect(controller.checkDidChange()).toBe(false);
  const chosen = {
    value: { id: 5, title: 'Анна', app: { alias: 'contact' } },
    relationship_badge: { fields: [] },
  };
  controller.store.setSelectedItems([controller.formatInitialItemToModel(chosen)]);
  expect(controller.checkDidChange()).toBe(true);
});
