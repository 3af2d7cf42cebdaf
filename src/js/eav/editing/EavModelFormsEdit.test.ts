/** @jest-environment node */
import { Keyboard } from 'react-native';
import { localNotifyService } from '@/services/toasts';
import { signedInPlatform } from '../../../../test/unit/platform';
import { type AbstractFieldTextFormController, makeControllerFieldsMapFromCardModel } from '../forms';
import { EAVInitApplicationData, EavInitService } from '../model';
import { EavCardDataNetworkLayer, EavModelEditNetworkLayer } from '../requests';
import { EavModelFormsEdit } from './EavModelFormsEdit';

jest.spyOn(Keyboard, 'dismiss').mockReturnValue();
const toast = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
const toasts = () => toast.mock.calls.map(([{ text }]) => text);
const PATH = 'POST /api/eav/task/1';

async function openGroup() {
  const platform = await signedInPlatform();
  const initData = new EAVInitApplicationData(await new EavInitService('task').fetchEavInit());
  const { data: cardModel } = await new EavCardDataNetworkLayer().fetchModel({ alias: 'task', id: '1' });
  const config = {
    blocks: [],
    multipleOptions: { check: true },
    requiredOptions: { check: true },
    editableOptions: { check: true },
  } as never;
  const fields = makeControllerFieldsMapFromCardModel({ initData, cardModel, config });
  const [name, follower] = ['name', 'description'].map(
    (id) => fields.get(id) as AbstractFieldTextFormController,
  );
  const close = jest.fn(async () => {});
  let onNewCard: (record: unknown) => void = () => {};
  const newCard = new Promise((resolve) => {
    onNewCard = resolve;
  });
  const networkLayer = new EavModelEditNetworkLayer({ alias: 'task', cardId: '1' });
  const page = new EavModelFormsEdit({
    forms: [name!],
    followers: [follower!],
    initData,
    networkLayer,
    close,
    onNewCard,
  });
  toast.mockClear();
  return {
    page,
    close,
    newCard,
    name: name!,
    follower: follower!,
    control: platform.control,
    /** Changes the field like a view that has not reported the change yet. */
    type: (text: string) => name!.store.selectedItems[0]!.setValue(text),
    sent: () => platform.control.requests('/api/eav/task/1', 'POST').map(({ body }) => body),
  };
}

test('a change that was not reported yet is sent, alone and once, and the card gets the record', async () => {
  const { page, type, sent, close, newCard, name } = await openGroup();
  await page.save();
  type('Позвонить завтра');
  await Promise.all([page.save(), page.save()]);
  expect(sent()).toEqual([{ _return_model: true, name: 'Позвонить завтра' }]);
  expect([toasts(), close.mock.calls.length, name.checkDidChange()]).toEqual([
    ['Модель обновлена'],
    1,
    false,
  ]);
  expect(await newCard).toMatchObject({ title: 'Позвонить завтра' });
});

test('whoever leaves without saving finds the old values, also of what followed them', async () => {
  const { page, type, close, name, follower } = await openGroup();
  const before = [name.text, follower.text];
  type('Черновик');
  follower.store.selectedItems[0]!.setValue('Черновик');
  page.discard();
  expect([close.mock.calls.length, name.text, follower.text]).toEqual([1, ...before]);
});

test('what was changed back after a save without an answer can be saved, since the platform may have stored it', async () => {
  const { page, type, sent, close, name, control } = await openGroup();
  const before = name.text!;
  control.answer(PATH, 'lost');
  type('Черновик');
  await page.save();
  type(before);
  expect([page.didChange, close.mock.calls.length]).toEqual([true, 0]);
  await page.save();
  expect(sent().at(-1)).toEqual({ _return_model: true, name: before });
  expect([page.didChange, close.mock.calls.length]).toEqual([false, 1]);
});

test.each([
  { case: 'arrived', answer: 'lost' as const, stored: 'Черновик' },
  { case: 'arrived after that', answer: 'lost' as const, stored: 'Черновик', isLeft: true },
  { case: 'has not arrived', answer: 'offline' as const, stored: undefined },
])('whoever gives up a save without an answer sees what is stored: it $case', async (save) => {
  const { page, type, newCard, name, control } = await openGroup();
  const before = name.text;
  control.answer(PATH, save.answer);
  type('Черновик');
  const saved = page.save();
  if (!save.isLeft) await saved;
  page.discard();
  await saved;
  expect([name.text, name.checkDidChange()]).toEqual([before, false]);
  expect(await newCard).toMatchObject({ title: save.stored ?? before });
});

const refusal = (errors: object) => ({ status: 422, body: { errors } });

test.each([
  { case: 'was saved', answer: undefined, left: 'Позвонить завтра' },
  { case: 'was there before a refusal', answer: refusal({ name: ['Коротко.'] }), left: undefined },
  { case: 'was there before a conflict', answer: 409 as const, left: undefined },
])('whoever leaves while it is saved finds what $case', async ({ answer, left }) => {
  const { page, type, name, control } = await openGroup();
  const before = name.text;
  if (answer) control.answer(PATH, answer);
  type('Позвонить завтра');
  const saved = page.save();
  page.discard();
  await saved;
  expect([name.text, name.checkDidChange(), name.errorText]).toEqual([left ?? before, false, undefined]);
});

test.each([409, 'offline'] as const)(
  'what is typed after leaving stays if the save fails: %s',
  async (answer) => {
    const { page, type, name, control } = await openGroup();
    control.answer(PATH, answer);
    type('Позвонить завтра');
    const saved = page.save();
    page.discard();
    type('Заново');
    await saved;
    expect(name.text).toBe('Заново');
  },
);

test.each([
  {
    case: 'an emptied required field',
    text: '',
    told: /^Заполните поля$/,
    marked: 'Это поле должно быть заполнено',
  },
  { case: 'a conflict', answer: 409 as const, told: /^Проблемы на сервере\|\{.*409.*\}\|Обновите карточку/ },
  {
    case: 'a refused field',
    answer: refusal({ name: ['Коротко.'] }),
    told: /^Исправьте подсвеченные поля$/,
    marked: 'Коротко.',
  },
  {
    case: 'a refused field of another group',
    answer: refusal({ team: ['Нет такого.'] }),
    told: /^Нет такого\.$/,
  },
])('$case is told, and what was typed stays', async ({ text = 'Новое', answer, told, marked }) => {
  const { page, type, close, control, name } = await openGroup();
  if (answer) control.answer(PATH, answer);
  type(text);
  await page.save();
  expect(toasts().join('|')).toMatch(told);
  expect([name.errorText, name.checkDidChange(), page.loading]).toEqual([marked, true, false]);
  expect(close).not.toHaveBeenCalled();
});
