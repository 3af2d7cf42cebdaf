import type { Page } from '@playwright/test';
import {
  agent,
  button,
  drag,
  expect,
  goBack,
  heading,
  input,
  openStory,
  press,
  seen,
  signIn,
  startCreation,
  tap,
  test,
  turn,
} from './journey';

test.use({ environment: 'development' });

const CREATE = '/api/eav/object-realty/create';
const rubles = (value: string) => ({ currency_id: 'RUB', value });

async function type(page: Page, name: string | RegExp, text: string) {
  await input(page, name).tap();
  await input(page, name).selectText();
  await page.keyboard.type(text);
}

async function choose(page: Page, field: string, option: string) {
  await press(page, new RegExp(`^${field}`));
  await page.getByRole('dialog').getByRole('button', { name: option }).first().tap();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

async function chooseAddress(page: Page) {
  await input(page, 'Адрес').fill('тверская 12');
  await page.getByText('Россия, Москва, Тверская улица, 12', { exact: true }).tap();
  await expect(page.getByTestId('address_picker_accept')).toHaveText('Сохранить');
  await page.getByTestId('address_picker_accept').tap();
  await expect(input(page, 'Адрес')).toHaveCount(0);
}

async function startSteps(page: Page) {
  await startCreation(page, /^Объекты/);
  await expect(heading(page, 'Заявка')).toBeVisible();
  await turn(page, 'Далее', 'Тип сделки');
}

/** Fills in the steps from the type of deal to the price. */
async function describeRentedHouse(page: Page, area: string) {
  await press(page, 'Аренда');
  await turn(page, 'Далее', 'Категория');
  await press(page, 'Дом');
  await turn(page, 'Далее', 'Расположение');
  await page.getByTestId('address').tap();
  await chooseAddress(page);
  await turn(page, 'Далее', 'О доме');
  await type(page, 'Площадь дома, м²', area);
  await turn(page, 'Далее', 'Об участке', 'О сделке', 'Медиа', 'Цена и вал');
}

test('a flat in a new building keeps what was typed through a change of category, and its price as typed', async ({
  signedPage: page,
  platform: { control },
}) => {
  await startSteps(page);
  await turn(page, 'Далее', 'Категория', 'Вид объекта');
  await press(page, 'Новостройка');
  await turn(page, 'Далее', 'Новостройка');
  await expect(page.getByText('Начните вводить название')).toBeVisible();
  control.answer('/relation/search', 500);
  await page.getByPlaceholder('Поиск').fill('ЖК');
  await press(page, 'Попробовать снова');
  await press(page, /^ЖК «/);
  await turn(page, 'Далее', 'Расположение');
  await page.getByTestId('address').tap();
  await chooseAddress(page);
  await turn(page, 'Далее', 'Об объекте');
  await expect(button(page, 'Далее')).toBeDisabled();
  await drag(page, 200, 600, 200, 300);
  await type(page, 'Общая площадь, м²', '33');

  await turn(page, 'Назад', 'Расположение', 'Новостройка', 'Вид объекта', 'Категория');
  await press(page, 'Дом');
  await press(page, 'Квартира');
  await turn(page, 'Далее', 'Вид объекта', 'Новостройка', 'Расположение', 'Об объекте');
  // The building's step has the same title.
  await press(page, 'Далее');
  await expect(page.getByText('Жилой комплекс')).toBeVisible();
  await turn(page, 'Далее', 'О сделке', 'Медиа');
  await turn(page, 'Далее', 'Цена и вал');
  await type(page, 'Цена', '1000000');
  await type(page, 'Комиссия', '30000');
  await expect(input(page, 'Комиссия, %')).toHaveValue('3.00');
  await turn(page, 'Далее', 'Дополнительно');

  control.answer(`POST ${CREATE}`, { status: 422, body: { errors: { price: ['Цена ниже рыночной'] } } });
  await press(page, 'Создать');
  await expect(page.getByText('Цена ниже рыночной')).toBeVisible();
  await turn(page, 'Далее', 'Дополнительно');
  await button(page, 'Создать').dblclick();
  await expect(heading(page, 'Дополнительно')).toBeHidden();

  const sent = control.requests(CREATE);
  expect(sent.map(({ status }) => status)).toEqual([422, 201]);
  expect(sent[1]!.body).toMatchObject({
    template_id: 121,
    activation: 0,
    answerable: { relation_alias: 'users', relation_id: 1 },
    view_object: { relation_id: 1112 },
    'new-builder': { relation_alias: 'new-buildings' },
    jk: { relation_alias: 'residential-complex' },
    real_dev: { relation_alias: 'developer' },
    total_area: 33,
    price: rubles('1000000'),
    price_quad_meter: rubles('30303.03'),
    commission_percent: 3,
  });
});

test.describe('on a narrow phone', () => {
  test.use({ viewport: { width: 320, height: 640 } });

  test('a house for rent gets its price from the price of a square metre', async ({
    signedPage: page,
    platform: { control },
  }) => {
    await startSteps(page);
    await describeRentedHouse(page, '120,5');
    await press(page, /^Поменять/);
    await type(page, 'Цена за м²', '500');
    await turn(page, 'Далее', 'Дополнительно');
    await press(page, 'Создать');

    await expect.poll(() => control.requests(CREATE).map(({ status }) => status)).toEqual([201]);
    const { body } = control.requests(CREATE)[0]!;
    expect(body).toMatchObject({ template_id: 126, total_area: 120.5, price: rubles('60250.00') });
    expect(body).not.toHaveProperty('view_object');
  });
});

test('a bid shows the object that was made from its card, and asks for no other', async ({
  signedPage: page,
  platform,
}) => {
  const { access_token } = platform.signIn(agent.email);
  const to = (relation_alias: string, relation_id: number) => ({ relation_alias, relation_id });
  const reply = await fetch(`${platform.url}/api/eav/bid/create`, {
    method: 'POST',
    headers: { authorization: `Bearer ${access_token}` },
    body: JSON.stringify({ need: to('need', 2), agent: to('users', agent.id) }),
  });
  expect(reply.status).toBe(201);
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await press(page, 'Заявки');
  await tap(button(page, /Клиент без имени/), { x: 200, y: 10 });

  const banner = button(page, /^Создайте объект/);
  await tap(banner);
  await expect(heading(page, 'Заявка')).toBeVisible();
  await turn(page, 'Далее', 'Тип сделки');
  await describeRentedHouse(page, '120');
  await type(page, 'Цена', '90000');
  await turn(page, 'Далее', 'Дополнительно');
  await press(page, 'Создать');
  const object = page.getByTestId('card_detail_object-realty');
  await expect(object).toBeVisible();
  await tap(object.getByTestId('back_button'));
  await expect(button(page, /Тверская улица, 12/)).toBeVisible();
  await expect(banner).toHaveCount(0);
});

test('by groups an area is saved with its unit price, after a failure; a price that is left is put back', async ({
  page,
  platform: { control },
}) => {
  const PATH = '/api/eav/object-realty/4';
  const openGroup = (title: string) => turn(page, new RegExp(`^${title}.* / \\d+$`), title);
  await page.goto('/object-realty/4');
  await signIn(page, agent);
  await turn(page, 'Изменить', 'Редактировать');

  await openGroup('Цена и вал');
  const stored = await input(page, 'Цена').inputValue();
  await type(page, 'Цена', '1');
  await press(page, 'Отмена');
  await press(page, 'Выйти');

  await openGroup('Об объекте');
  await type(page, 'Общая площадь, м²', '50');
  control.answer(`POST ${PATH}`, 500);
  await press(page, 'Сохранить');
  await expect(seen(page, /Проблемы на сервере/)).toBeVisible();
  await expect(input(page, 'Общая площадь, м²')).toHaveValue('50');
  await turn(page, 'Сохранить', 'Редактировать');

  const perMetre = (Number(stored.replace(/\s/g, '')) / 50).toFixed(2);
  expect(control.requests(PATH, 'POST').map(({ body }) => body)).toEqual(
    Array(2).fill({
      _return_model: true,
      template_id: 121,
      total_area: 50,
      price_quad_meter: rubles(perMetre),
    }),
  );

  await openGroup('О здании');
  await type(page, 'Год постройки', '1988');
  await expect(input(page, 'Год постройки')).toHaveValue('1988');
  await turn(page, 'Сохранить', 'Редактировать');
  expect(control.requests(PATH, 'POST').at(-1)!.body).toMatchObject({ year_building: 1988 });
  await goBack(page);
  await expect(seen(page, /, 50 м², /)).toBeVisible();
  await expect(seen(page, `${Number(perMetre).toLocaleString('ru').replace(/\s/g, ' ')} ₽/м²`)).toBeVisible();
});

test('on one page an object is created, and another has a field changed beside its marker', async ({
  signedPage: page,
  platform: { control },
}) => {
  await openStory(page, 'RealtyForms');
  await press(page, 'Редактировать объект');
  await expect(page.getByText('ID 2')).toBeVisible();
  const discard = page.getByText('Очистить', { exact: true });
  await expect(discard).toHaveCount(0);
  await type(page, 'Комиссия', '777');
  await expect(discard).toBeVisible();
  await press(page, /^(Изменить|Добавить маркер)$/);
  await press(page, 'Синий');
  await expect(page.getByText('Модель обновлена')).toBeVisible();
  await button(page, 'Изменить').last().tap();
  await expect(heading(page, 'Редактировать')).toBeHidden();
  expect(control.requests('/api/eav/object-realty/2', 'POST').map(({ body }) => body)).toEqual([
    { marker_id: '4' },
    { commission: 777, template_id: 121 },
  ]);

  await press(page, 'Создать объект');
  await expect(heading(page, 'Создать объект')).toBeVisible();
  await expect(input(page, 'Цена')).toHaveCount(0);
  await choose(page, 'Ответственный', 'Я сам(а)');
  await choose(page, 'Категория', 'Гараж');
  await choose(page, 'Тип сделки', 'Аренда');
  await type(page, 'Цена', '9000');
  await press(page, /^Адрес/);
  await chooseAddress(page);
  await press(page, 'Создать');
  await expect(page.getByText('Заполните поля')).toBeVisible();
  // A draft has fewer required fields.
  await page.getByRole('switch', { name: 'Активация' }).tap();
  await type(page, 'Общая площадь, м²', '18');
  await press(page, 'Создать');
  await expect(heading(page, 'Создать объект')).toBeHidden();
  expect(control.requests(CREATE)).toMatchObject([
    { status: 201, body: { template_id: 145, activation: 0, price: rubles('9000'), total_area: 18 } },
  ]);
});
