import type { Page } from '@playwright/test';
import { CASES } from '../local-platform/samples/cases';
import { NEED } from '../local-platform/samples/contacts';
import {
  agent,
  button,
  expect,
  goBack,
  heading,
  input,
  press,
  pressEscape,
  signIn,
  test,
  turn,
} from './journey';
import { fillCalculator } from './mortgage';

const buyer = CASES.find(({ need, agent, client }) => need === NEED.buy && agent === 1 && client)!;

const offers = (page: Page) => page.getByTestId('bank_offer');

test("a mortgage is worked out from a buyer's bid and handed to the broker", async ({
  page,
  platform: { control },
}) => {
  await page.goto(`/bid/${buyer.bid}`);
  await signIn(page, agent);
  await fillCalculator(page, { downPayment: '11000000', age: '70' });

  await test.step('a refusal leads to its step, and no bank takes a client of 70 for 20 years', async () => {
    await turn(page, 'Готово', 'Срок кредита');
    await expect(page.getByText('Взнос должен быть меньше стоимости недвижимости.')).toBeVisible();
    await input(page, 'Первоначальный взнос').fill('2000000');
    await turn(page, 'Далее', 'Трудоустройство');
    await turn(page, 'Готово', 'Подборка предложений');
    await expect(page.getByText('Нет данных')).toBeVisible();
    await pressEscape(page);
    await input(page, 'Возраст').fill('35');
    await turn(page, 'Готово', 'Подборка предложений');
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
  // New offers arrive while one is being adjusted, and must not replace it.
  const arrive = control.hold('/pre-calculate');
  await press(page, 'По возрастанию ставки');
  await page.getByText('По убыванию ставки').tap();
  await press(page, 'Изменить');
  await input(page, 'Срок кредита').fill('');
  await expect(page.getByText('Введите корректные данные')).toBeVisible();
  await expect(button(page, 'Применить и выбрать')).toBeDisabled();
  await input(page, 'Срок кредита').fill('25');
  await input(page, 'Первоначальый взнос').fill('3500000');
  await page.getByRole('switch', { name: 'Зарплатный проект' }).tap();
  await expect(page.getByRole('dialog')).toContainText('83 254 ₽');
  arrive();
  await press(page, 'Применить и выбрать');
  await expect(first).toContainText(/15%.*6 500 000 ₽.*83 254 ₽.*25 лет.*Выбрано/);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(button(page, 'По возрастанию ставки')).toBeVisible();
  await first.getByRole('button', { name: /15%/ }).tap();
  await expect(heading(page, 'Ставка снижена на 1.40%')).toBeVisible();
  await pressEscape(page);
  await press(page, 'Выбрать');

  await turn(page, 'Далее', 'Предварительные условия');
  await turn(page, 'Далее', 'Брокер');
  await turn(page, 'Далее', 'Клиент');
  await turn(page, 'Далее', 'Примечание');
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

  const lead = page.url().split('/').at(-1);
  await goBack(page);
  await press(page, /^Связи/);
  await expect(button(page, new RegExp(`^Ипотека № ${lead}`))).toBeVisible();
});
