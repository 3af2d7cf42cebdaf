import type { Page } from '@playwright/test';
import { ACCOUNTS } from '../local-platform/samples/accounts';
import { expect, test } from './journey';
import { openTestForm, reopenTestForm, save, switchFamily } from './testForm';

test.use({ environment: 'development', account: ACCOUNTS.find(({ role }) => role === 'Head_company')! });

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const saved = (page: Page) => expect(page.getByText('Модель обновлена')).toBeVisible();

/** Types key by key like a user, and stays in the field. */
async function type(page: Page, name: string, text: string) {
  await field(page, name).fill('');
  await field(page, name).pressSequentially(text);
}

async function paste(page: Page, name: string, text: string) {
  await field(page, name).fill('');
  await page.keyboard.insertText(text);
}

test('a record is edited in both families of fields, saved with the last key, and read again', async ({
  signedPage: page,
  platform,
}) => {
  const lastBody = () => platform.control.requests('/api/eav/contact/1', 'POST').at(-1)?.body;
  await openTestForm(page, 'Контакт');
  await expect(page.getByRole('button', { name: 'Сохранить' })).toBeDisabled();

  await type(page, 'Отчество', 'Константинович');
  await type(page, 'Основной телефон', '9161234567');
  await type(page, 'Общий стаж, лет', '12a');
  await switchFamily(page);
  await type(page, 'Подтверждённый доход', '250000,5');
  await type(page, 'Примечание', 'Звонить после шести');
  await save(page);
  await saved(page);
  expect(lastBody()).toEqual({
    _return_model: true,
    third_name: 'Константинович',
    main_phone: { value: 9161234567, code_id: '+7', type_id: 'mobile' },
    job_seniority: 12,
    proof_income: { currency_id: 'RUB', value: '250000.5' },
    note: 'Звонить после шести',
  });

  await reopenTestForm(page, 'Контакт');
  const shown = {
    Отчество: 'Константинович',
    'Основной телефон': '(916)-123-45-67',
    'Общий стаж, лет': '12',
    'Подтверждённый доход': '250 000.5',
    Примечание: 'Звонить после шести',
  };
  for (const [name, text] of Object.entries(shown)) await expect(field(page, name)).toHaveValue(text);

  // Cleared fields must stay empty, however the text was deleted.
  await field(page, 'Примечание').fill('');
  await field(page, 'Другие телефоны').press('ControlOrMeta+a');
  await page.keyboard.press('Delete');
  await field(page, 'Подтверждённый доход').focus();
  for (let key = 0; key < 9; key++) await page.keyboard.press('Backspace');
  await save(page);
  await saved(page);
  expect(lastBody()).toEqual({ _return_model: true, note: null, phone: null, proof_income: null });
  await reopenTestForm(page, 'Контакт');
  for (const name of ['Примечание', 'Другие телефоны', 'Подтверждённый доход'])
    await expect(field(page, name)).toHaveValue('');
});

test('what is missing or refused is marked and scrolled to, and nothing typed is lost', async ({
  signedPage: page,
  platform,
}) => {
  const marked = page.getByRole('alert').filter({ visible: true });
  await openTestForm(page, 'Контакт');
  for (const again of [false, true]) {
    if (again) await switchFamily(page);
    await type(page, 'Основной телефон', '916');
    await type(page, 'Курс', '3');
    await save(page);
    await expect(page.getByText('Заполните поля')).toBeVisible();
    await expect(marked).toHaveText([/Это поле должно быть заполнено/]);
    await expect(field(page, 'Основной телефон')).toBeInViewport();
    expect(platform.control.requests('/api/eav/contact/1', 'POST')).toHaveLength(again ? 1 : 0);

    await type(page, 'Основной телефон', '9161234567');
    await type(page, 'Основная почта', 'не почта');
    await type(page, 'Другие телефоны', '916');
    await type(page, 'Курс', '4');
    await save(page);
    await expect(page.getByText('Исправьте подсвеченные поля')).toBeVisible();
    await expect(marked).toHaveCount(2);
    await expect(field(page, 'Основная почта')).toBeInViewport();
    await expect(field(page, 'Основная почта')).toHaveValue('не почта');
    await expect(field(page, 'Курс')).toHaveValue('4');
  }
});

test('odd input is kept, corrected in sight or refused; what is sent is what was shown', async ({
  signedPage: page,
  platform,
}) => {
  await openTestForm(page, 'Контакт');
  const phone = field(page, 'Основной телефон');
  for (const pasted of ['+7 999 123-45-67', '8 (999) 123 45 67', '+79991234567', '9991234567']) {
    await paste(page, 'Основной телефон', pasted);
    await expect(phone).toHaveValue('(999)-123-45-67');
  }
  await phone.press('8');
  await expect(phone).toHaveValue('(999)-123-45-67');

  await type(page, 'Основной телефон', '89161234567');
  await expect(phone).toHaveValue('(916)-123-45-67');
  await page.keyboard.insertText('+7 999 123-45-67');

  // Corrects a digit in the middle.
  const correct = async (stepsBack: number, digit: string) => {
    for (let step = 0; step < stepsBack; step++) await page.keyboard.press('ArrowLeft');
    await page.keyboard.press('Backspace');
    await page.keyboard.press(digit);
  };
  await correct(7, '0');
  await expect(phone).toHaveValue('(999)-103-45-67');
  await type(page, 'Дополнительный доход', '4500000');
  await correct(6, '7');
  await expect(field(page, 'Дополнительный доход')).toHaveValue('4 700 000');

  await paste(page, 'Дополнительный доход', '12a34,5678 ₽');
  await expect(field(page, 'Дополнительный доход')).toHaveValue('1 234.56');

  const texts = {
    third_name: ['Отчество', 'Ильинична 👩‍👩‍👧 😀'],
    last_name: ['Фамилия', 'אבג Петров'],
    note: ['Примечание', 'Длинная заметка. '.repeat(6000).trim()],
  } as const;
  for (const [name, text] of Object.values(texts)) await paste(page, name, text);
  await save(page);
  await saved(page);
  expect(platform.control.requests('/api/eav/contact/1', 'POST').at(-1)?.body).toMatchObject({
    main_phone: { value: 9991034567 },
    additional_income: { value: '1234.56' },
    ...Object.fromEntries(Object.entries(texts).map(([id, [, text]]) => [id, text])),
  });
});
