import type { Page } from '@playwright/test';
import { ACCOUNTS } from '../local-platform/samples/accounts';
import { atRest, drag, expect, openStory, press, rowOf, test } from './journey';
import { openTestForm, reopenTestForm, save } from './testForm';

test.use({ environment: 'development', account: ACCOUNTS.find(({ role }) => role === 'Head_company')! });

const field = (page: Page, title: string) =>
  rowOf(page.getByRole('button', { name: new RegExp(`^${title}`) }));
const typed = (page: Page) => page.getByRole('textbox', { name: 'Адрес', exact: true });

/** The button in the picker: the form beneath has one with the same name. */
async function accept(page: Page, name: string) {
  await expect(page.getByTestId('address_picker_accept')).toHaveText(name);
  await page.getByTestId('address_picker_accept').tap();
  await expect(typed(page)).toHaveCount(0);
}

/** Moves the map when it is ready for touches. */
async function moveMap(page: Page, from: [number, number], to: [number, number]) {
  await page.getByRole('region', { name: 'Карта' }).tap({ trial: true });
  await drag(page, ...from, ...to);
}

test('an address is chosen by where one stands, by moving the map and by its text, and kept with its metro', async ({
  signedPage: page,
  context,
}) => {
  await context.setGeolocation({ latitude: 55.7497, longitude: 37.5922 });
  await context.grantPermissions(['geolocation']);
  await openTestForm(page, 'Оценка');
  const address = field(page, 'Адрес объекта');

  await address.tap();
  await expect(typed(page)).toHaveValue(/^Россия, /);
  await expect(page.getByTestId('address_picker_accept')).toHaveCount(0);
  await press(page, 'Мое местоположение');
  await accept(page, 'Выбрать адрес по точке');
  await expect(address).toContainText('Россия, Москва, улица Арбат, 1');

  await address.tap();
  await expect(typed(page)).toHaveValue('Россия, Москва, улица Арбат, 1');
  await moveMap(page, [300, 500], [100, 500]);
  await expect(typed(page)).not.toHaveValue('Россия, Москва, улица Арбат, 1');
  // Pressed before the address of the second movement is known.
  await moveMap(page, [100, 500], [300, 500]);
  await accept(page, 'Выбрать адрес по точке');
  await expect(address).toContainText('Россия, Москва, улица Арбат, 1');

  await address.tap();
  await typed(page).fill('тверская 12');
  await page.getByText('Россия, Москва, Тверская улица, 12', { exact: true }).tap();
  await expect(typed(page)).toHaveValue('Россия, Москва, Тверская улица, 12');
  await accept(page, 'Сохранить');
  await expect(address).toContainText('Россия, Москва, Тверская улица, 12');

  const station = (name: string) => page.getByRole('button', { name: `Станция ${name}`, exact: true });
  const isMain = (index: number) => page.getByRole('checkbox', { name: 'Основная станция' }).nth(index);
  await isMain(1).tap();
  await station('Маяковская').tap();
  await page.getByPlaceholder('Метро').fill('универ');
  await page.getByText('Университет').tap();
  await expect(station('Университет')).toBeVisible();
  await expect(isMain(1)).toBeChecked();

  await press(page, 'Добавить метро');
  const minutes = page.getByRole('textbox', { name: 'До метро, мин' }).last();
  await minutes.pressSequentially('2a5');
  await expect(minutes).toHaveValue('25');
  await save(page);
  await expect(page.getByText('Поля с метро должны быть заполнены')).toBeVisible();
  await page.getByRole('button', { name: 'Удалить', exact: true }).last().tap();
  await save(page);
  await expect(page.getByText('Модель обновлена')).toBeVisible();

  await reopenTestForm(page, 'Оценка');
  await expect(address).toContainText('Россия, Москва, Тверская улица, 12');
  await expect(station('Университет')).toBeVisible();
  await expect(isMain(1)).toBeChecked();
  await expect(isMain(0)).not.toBeChecked();
});

test('whoever does not say where they are begins in their own region', async ({
  signedPage: page,
  context,
}) => {
  await context.grantPermissions([]);
  await openTestForm(page, 'Сделка');
  await field(page, 'Адрес проведения сделки').tap();
  await expect(page.getByText('ZQ не знает, где вы находитесь.')).toBeVisible();
  await expect(
    page.getByText('Необходимо включить разрешение на использовании геолокации в настройках'),
  ).toBeVisible();
  await press(page, 'Отказаться');
  await expect(page.getByTestId('address_picker_accept')).toHaveCount(0);

  await moveMap(page, [200, 500], [200, 300]);
  await accept(page, 'Выбрать адрес по точке');
  await expect(field(page, 'Адрес проведения сделки')).toContainText('Россия, Москва, ');
});

test('an address found by its text is shown on a map of its own', async ({ signedPage: page, platform }) => {
  await openStory(page, 'Addresses');
  await press(page, 'Не выбрано');
  const suggestion = page.getByRole('button', { name: 'Россия, Москва, улица Арбат, 5' });
  await page.getByTestId('bottom_sheet_items_picker_text_input').fill('арбат 5');
  platform.control.answer('/api/geo-suggest/get-result-by-geocode', 500);
  await suggestion.tap();
  await expect(page.getByText('Проблемы на сервере')).toBeVisible();
  await suggestion.tap();
  await press(page, 'На карте');
  await expect(page.getByRole('heading', { name: 'Объект на карте' })).toBeVisible();
  const pin = page.locator('.leaflet-marker-icon');
  const middle = async () => {
    const { x, y, width, height } = (await pin.boundingBox())!;
    return [Math.round(x + width / 2), Math.round(y + height / 2)];
  };
  await expect(pin).toBeInViewport();
  await atRest(page);
  const [x, y] = await middle();
  await moveMap(page, [200, 600], [260, 500]);
  await expect.poll(async () => (await middle())[0]).toBeGreaterThan(x! + 40);
  expect((await middle())[1]).toBeLessThan(y!);
});
