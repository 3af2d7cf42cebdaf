import type { Page } from '@playwright/test';
import { CASES } from '../local-platform/samples/cases';
import { NEED } from '../local-platform/samples/contacts';
import { agent, button, expect, press, signIn, test } from './journey';

const buyer = CASES.find(({ need, agent, client }) => need === NEED.buy && agent === 1 && client)!;

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const input = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const offers = (page: Page) => page.getByTestId('bank_offer');

async function choose(page: Page, field: string, option: string) {
  await press(page, new RegExp(`^${field}`));
  await page.getByRole('dialog').getByText(option, { exact: true }).tap();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

async function next(page: Page, title: string, by = 'Далее') {
  await press(page, by);
  await expect(heading(page, title)).toBeVisible();
}

test("a mortgage is worked out from a buyer's bid and handed to the broker", async ({
  page,
  platform: { control },
}) => {
  test.slow();
  await page.goto(`/bid/${buyer.bid}`);
  await signIn(page, agent);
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
  await next(page, 'Срок кредита');
  await input(page, 'Срок кредита').fill('20');
  await input(page, 'Первоначальный взнос').fill('11000000');
  await next(page, 'Трудоустройство');
  await choose(page, 'Трудоустройство', 'Работа по найму');
  await choose(page, 'Подтверждение дохода', 'Полный пакет документов');
  await input(page, 'Возраст').fill('70');
  await choose(page, 'Семейное положение', 'В браке');
  await choose(page, 'Гражданство', 'Россия');

  await test.step('a refusal leads to its step, and no bank takes a client of 70 for 20 years', async () => {
    await next(page, 'Срок кредита', 'Готово');
    await expect(page.getByText('Взнос должен быть меньше стоимости недвижимости.')).toBeVisible();
    await input(page, 'Первоначальный взнос').fill('2000000');
    await next(page, 'Трудоустройство');
    await next(page, 'Подборка предложений', 'Готово');
    await expect(page.getByText('Нет данных')).toBeVisible();
    await page.keyboard.press('Escape');
    await input(page, 'Возраст').fill('35');
    await next(page, 'Подборка предложений', 'Готово');
  });

  await test.step('an order that could not be had is not named', async () => {
    control.answer('/pre-calculate', 500);
    await press(page, 'По возрастанию ставки');
    await page.getByText('По убыванию ставки').tap();
    await expect(page.getByText('Проблемы на сервере')).toBeVisible();
    await expect(button(page, 'По возрастанию ставки')).toBeVisible();
  });

  const first = offers(page).first();
  await expect(first).toContainText('15.9%');
  await press(page, 'Изменить');
  await input(page, 'Срок кредита').fill('');
  await expect(page.getByText('Введите корректные данные')).toBeVisible();
  await expect(button(page, 'Применить и выбрать')).toBeDisabled();
  await input(page, 'Срок кредита').fill('25');
  await input(page, 'Первоначальый взнос').fill('3500000');
  await page.getByRole('switch', { name: 'Зарплатный проект' }).tap();
  await expect(page.getByRole('dialog')).toContainText('83 254 ₽');
  await press(page, 'Применить и выбрать');
  await expect(first).toContainText(/15%.*6 500 000 ₽.*83 254 ₽.*25 лет.*Выбрано/);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await first.getByRole('button', { name: /15%/ }).tap();
  await expect(heading(page, 'Ставка снижена на 1.40%')).toBeVisible();
  await page.keyboard.press('Escape');
  await press(page, 'Выбрать');

  await next(page, 'Предварительные условия');
  await next(page, 'Брокер');
  await next(page, 'Клиент');
  await next(page, 'Примечание');
  const note = input(page, 'Примечание');
  await note.fill(`<b>Срочно\n${await note.inputValue()}`);
  await press(page, 'Создать');
  await expect(page.getByText('Заявка на ипотеку создана')).toBeVisible();
  const [sent] = control.requests('/mortgage-lead/create');
  expect(sent!.body).toMatchObject({
    price_object: { currency_id: 'RUB', value: '10000000' },
    size_credit: { currency_id: 'RUB', value: 8_000_000 },
    credit_type: 1,
    lead_on_customer: { relation_alias: 'bid', relation_id: buyer.bid },
    agent_by_customer: { relation_id: 1 },
    client: { relation_id: buyer.client!.id },
    broker: { relation_id: expect.any(Number) },
    note: expect.stringMatching(/^<p>&lt;b&gt;Срочно<\/p>.*83 254.*скидки - 15\.0.*<p>-{19}<\/p>/),
  });
  await expect(page.getByTestId('card_detail_mortgage-lead')).toBeVisible();
  await expect(page.getByText('<b>Срочно').first()).toBeVisible();
  await expect(input(page, 'Сумма кредита')).toHaveValue(/^8\s000\s000$/);
});
