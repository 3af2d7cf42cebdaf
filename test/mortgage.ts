import type { Page } from '@playwright/test';
import { button, expect, input, press, turn } from './journey';

async function choose(page: Page, field: string, option: string) {
  await press(page, new RegExp(`^${field}`));
  await page.getByRole('dialog').getByText(option, { exact: true }).tap();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

/** Fills in the calculator from a buyer's card to its last step: a flat for 10 000 000 over 20 years. */
export async function fillCalculator(page: Page, { downPayment = '2000000', age = '35' } = {}) {
  await press(page, /Калькулятор ипотеки/);
  await choose(page, 'Вид кредита', 'Ипотека');
  await choose(page, 'Программа ипотеки', 'Стандартная');
  await choose(page, 'Тип недвижимости', 'Квартира');
  await input(page, 'Стоимость недвижимости').fill('10000000');
  await choose(page, 'Продавец недвижимости', 'Физическое лицо');
  await expect(button(page, 'Далее')).toBeDisabled();
  await press(page, /^Город покупки/);
  await page.getByRole('dialog').getByRole('textbox').fill('москва');
  await page.getByRole('dialog').getByText('Россия, Москва', { exact: true }).tap();
  await turn(page, 'Далее', 'Срок кредита');
  await input(page, 'Срок кредита').fill('20');
  await input(page, 'Первоначальный взнос').fill(downPayment);
  await turn(page, 'Далее', 'Трудоустройство');
  await choose(page, 'Трудоустройство', 'Работа по найму');
  await choose(page, 'Подтверждение дохода', 'Полный пакет документов');
  await input(page, 'Возраст').fill(age);
  await choose(page, 'Семейное положение', 'В браке');
  await choose(page, 'Гражданство', 'Россия');
}
