/** @jest-environment node */
import { Keyboard } from 'react-native';
import { ObjectRealtyModel } from '@/configs/object-realty';
import { ObjectRealtyCardDetailConfig } from '@/configs/object-realty/blocks';
import { ObjectRealtyCardStore } from '@/configs/object-realty/form';
import { makeCardStore } from '@/eav/cards/source';
import type {
  AbstractFieldCategoryFormController,
  AbstractFieldImageFormController,
  AbstractFieldMoneyFormController,
  AbstractFieldRelationFormController,
  AbstractFieldTextFormController,
  FieldErrors,
} from '@/eav/forms';
import { EAVInitApplicationData } from '@/eav/model';
import { AnalyticsService } from '@/services/analytics';
import type { FetchErrorRecord } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import { plainAmount } from '@/utils/amount';
import { initDataOf, sampleRecord } from '../../../../../local-platform/samples';
import { signedInPlatform } from '../../../../../test/unit/platform';
import { FixFieldsModel } from './FixFieldsModel';
import { ModerationRequest } from './ModerationRequest';

Object.assign(globalThis, { document: { activeElement: null } });
jest.spyOn(Keyboard, 'dismiss').mockReturnValue();
const toast = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
const lastToast = () => toast.mock.lastCall?.[0].text;
const logged = jest.spyOn(AnalyticsService, 'logEavModerationEvent');
const events = () => logged.mock.calls.map(([{ action }]) => action);

/** A draft that lacks only its cadastral number and its papers. The head of its company may edit it. */
const DRAFT = 16;
const PATH = `/api/eav/object-realty/${DRAFT}`;

async function openDraft() {
  logged.mockClear();
  const platform = await signedInPlatform('company@example.ru');
  const model = new ObjectRealtyModel(sampleRecord('object-realty', DRAFT));
  const store = makeCardStore({
    mainFormGeneratorConfig: ObjectRealtyCardDetailConfig,
    customParseStore: (props) => ObjectRealtyCardStore.create(props),
    model,
    initData: new EAVInitApplicationData(initDataOf('object-realty')),
  })!.store as ObjectRealtyCardStore;
  const inputs = { model, store, onNewModel: jest.fn() };
  const refusedFor = (errors: FieldErrors) =>
    new FixFieldsModel({ ...inputs, error: { attribute_json: { errors } } as FetchErrorRecord });
  const bodies = () => platform.control.requests(PATH, 'POST').map(({ body }) => body);
  return { platform, inputs, refusedFor, bodies };
}

const keysOf = ({ composition }: FixFieldsModel) => composition.forms.map(({ key }) => key);

test('two presses send once, and only a refusal leads on', async () => {
  const { platform, inputs, bodies } = await openDraft();
  const request = new ModerationRequest(inputs);
  const on = { sent: jest.fn(), refused: jest.fn() };
  platform.control.answer(`POST ${PATH}`, 500);
  await Promise.all([request.send(on), request.send(on)]);
  expect(bodies()).toEqual([{ _return_model: true, activation: 1, template_id: expect.any(Number) }]);
  expect(on.refused).not.toHaveBeenCalled();

  await request.send(on);
  expect(on.refused.mock.lastCall[0].attribute_json.errors).toHaveProperty('cad_number');
  expect(on.sent).not.toHaveBeenCalled();
  expect(events()).toEqual(['send', 'send', 'send_er']);
});

test('a second refusal adds its field and keeps what was typed; the card gets only what was accepted', async () => {
  const { platform, inputs, refusedFor, bodies } = await openDraft();
  const sheet = refusedFor({ cad_number: ['Нужен номер'], activation: 'Не та' });
  const number = sheet.composition.forms[0] as AbstractFieldTextFormController;
  expect([number.errorText, number.editable, number.Component]).toEqual([
    'Нужен номер',
    true,
    'FormTextComponent',
  ]);
  number.store.selectedItems[0]!.setValue('77:01:1');

  platform.control.answer(`POST ${PATH}`, 'offline');
  expect(await sheet.send()).toBe(false);
  expect(await sheet.send()).toBe(false);
  expect(lastToast()).toBe('Не удалось отправить');
  expect(keysOf(sheet)).toEqual(['cad_number', 'activation', 'foundation_ownership']);
  expect(inputs.store.mapFields.get('cad_number')?.selected).toBe(false);
  expect(inputs.onNewModel).not.toHaveBeenCalled();

  const papers = sheet.composition.forms[2] as AbstractFieldCategoryFormController;
  expect(papers.errorText).toBe('Поле обязательно для заполнения.');
  papers.store.setSelectedItems(papers.store.sections[0]!.data.slice(0, 1));
  expect(await sheet.send()).toBe(true);
  expect(bodies().at(-1)).toMatchObject({ cad_number: '77:01:1', activation: 1 });
  expect(inputs.onNewModel.mock.lastCall[0].status.id).toBe(3001);
  expect(events().join(' ')).toBe('send_field send_er send_field send_er send_field send_suc');
});

test('a refusal always leaves a way on: relations search, and what has no field is said', async () => {
  const { refusedFor } = await openDraft();
  const sheet = refusedFor({
    bid: ['Нужна заявка'],
    address: ['Не указан'],
    kicker: ['Не задан'],
    contract: 'Нет договора',
  });
  expect(keysOf(sheet)).toEqual(['bid', 'address']);
  expect((sheet.composition.forms[0] as AbstractFieldRelationFormController).networkProps).toBeDefined();
  expect(sheet.otherMessages).toEqual([expect.stringMatching(/^.+: Не задан$/), 'Нет договора']);
});

test('what follows from a corrected price is sent with it, and nothing else', async () => {
  const { refusedFor, bodies, inputs } = await openDraft();
  const numberIn = (id: string) => Number.parseFloat(plainAmount(inputs.store.mapFields.get(id)!.text!));
  const price = numberIn('price') * 2;
  const sheet = refusedFor({ price: ['Проверьте цену'] });
  const field = sheet.composition.forms[0] as AbstractFieldMoneyFormController;
  field.store.selectedItems[0]!.setValue(String(price));
  await sheet.send();
  const { price_quad_meter, commission_percent, ...rest } = bodies().at(-1) as Record<string, unknown>;
  expect(Number((price_quad_meter as { value: string }).value)).toBeCloseTo(
    price / numberIn('total_area'),
    1,
  );
  expect(commission_percent).toBeCloseTo((numberIn('commission') / price) * 100, 1);
  expect(Object.keys(rest).sort()).toEqual(['_return_model', 'activation', 'price', 'template_id']);
});

test('nothing is sent while a photo is on its way', async () => {
  const { refusedFor, bodies } = await openDraft();
  const sheet = refusedFor({ images: ['Мало фотографий'] });
  (sheet.composition.forms[0] as AbstractFieldImageFormController).store.selectedItems[0]!.setLoading(true);
  expect(await sheet.send()).toBe(false);
  expect([bodies(), lastToast()]).toEqual([[], 'Дождитесь, когда все поля будут готовы']);
});
