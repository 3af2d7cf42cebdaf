import { throwFetchError } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import { dayjs } from '@/utils/dates';
import { TimeStore } from '@/utils/time';
import { ContactResultForm } from './ContactResultForm';

jest.mock('@/services/toasts');

function filled({ time = '14:30', text = 'Перезвонить    ', hasDate = true } = {}) {
  const form = new ContactResultForm();
  if (hasDate) form.setDate(new TimeStore({ time: dayjs('2024-03-05T14:30') }));
  form.setTime(time);
  form.setText(text);
  return form;
}

const marked = ({ errors }: ContactResultForm) =>
  Object.entries(errors).flatMap(([input, isWrong]) => (isWrong ? input : []));

test.each([
  [{ hasDate: false, time: '', text: '' }, ['date', 'time', 'text']],
  [{ time: '9:30' }, ['time']],
  [{ text: 'я'.repeat(14) }, ['text']],
  [{}, []],
])('%j marks %j, and only a form without marks is sent', async (entered, wrong) => {
  const form = filled(entered);
  const send = jest.fn();
  await Promise.all([form.apply(send), form.apply(send)]);
  expect([marked(form), send.mock.calls.length]).toEqual([wrong, wrong.length ? 0 : 1]);
});

test.each([
  [{ result_last_contact: ['Мало'], date_next_contact: ['Рано'] }, ['text'], 'Результат контактов: Мало'],
  [{ date_next_contact: ['Рано'] }, ['date'], 'Рано'],
  [{ agent: ['Нет'] }, [], 'Неизвестная ошибка: {"agent":["Нет"]}'],
])('the refusal %j marks %j, and the form can be sent again', async (errors, wrong, toast) => {
  const form = filled();
  expect(await form.apply(async () => throwFetchError({ attribute_json: { errors } }))).toBeUndefined();
  expect(marked(form)).toEqual(wrong);
  expect(localNotifyService.showError).toHaveBeenLastCalledWith(toast);
  expect(await form.apply(jest.fn())).toMatchObject({ result: form.text });
});
