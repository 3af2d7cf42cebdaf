import type { Page } from '@playwright/test';
import type { RunningPlatform } from '../local-platform/listen';
import { atRest, button, drag, expect, goBack, input, press, test } from './journey';

interface Search {
  type_search: string;
  bbox: string;
  zoom?: number | string;
}

const searches = (platform: RunningPlatform, alias: string) =>
  platform.control
    .requests(`/${alias}/search`)
    .map(({ body }) => body as Search)
    .filter(({ type_search }) => ['bbox', 'cluster'].includes(type_search));

interface Spot {
  lat: number;
  lng: number;
}

/** The position of a place in the searched region, from the upper left corner, as parts of its sides. */
function placeIn({ bbox }: Search, { lat, lng }: Spot) {
  const [south, west, north, east] = bbox.split(',').map(Number) as [number, number, number, number];
  return { x: (lng - west) / (east - west), y: (north - lat) / (north - south) };
}

const found = (page: Page) => page.getByText(/^Найдено? \d/);
// Rounded, since the sheet's animation still moves it by fractions of a pixel when the page is at rest.
const topOfSheet = async (page: Page) => Math.round((await found(page).boundingBox())!.y);

async function openMap(page: Page, name: string) {
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await press(page, name);
  await expect(found(page)).toHaveText(/ [1-9]/);
  await expect(page.getByLabel(/^Фото 1/).first()).toBeInViewport();
  // Waits until the sheet has stopped.
  await found(page).tap({ trial: true });
  await atRest(page);
}

/** Runs in the page: records the position of the filter's button in each frame. */
function followFilter() {
  const places = new Set<number>();
  (window as unknown as { places: Set<number> }).places = places;
  const look = () => {
    const place = document.querySelector('[aria-label="Фильтры"]')?.getBoundingClientRect().x;
    if (place !== undefined) places.add(place);
    requestAnimationFrame(look);
  };
  look();
}

test('a map tells no number before its first answer, and its filter button stands where it appears', async ({
  signedPage: page,
  platform: { control },
}) => {
  const answer = control.hold('/object-realty/search', 9);
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await page.evaluate(followFilter);
  await press(page, 'Объекты');
  await expect(button(page, 'Сортировка')).toBeVisible();
  const places = () => page.evaluate(() => (window as unknown as { places: Set<number> }).places.size);
  expect(await places()).toBe(1);
  await expect(page.getByTestId('bottomsheet').getByText('Объекты', { exact: true })).toBeVisible();
  answer();
  await expect(found(page)).toHaveText(/ [1-9]/);
});

test('the map searches once for each gesture, and a marker narrows the list', async ({
  signedPage: page,
  platform,
}) => {
  await openMap(page, 'Объекты');
  const asked = () => searches(platform, 'object-realty');

  await test.step('a swipe pages the photos, and leaves the sheet where it is', async () => {
    const top = await topOfSheet(page);
    await drag(page, 330, 560, 60, 565);
    await expect(page.getByLabel(/^Фото \d/).first()).toHaveAccessibleName(/^Фото 2 из/);
    expect(await topOfSheet(page)).toBe(top);
  });

  await test.step('a drag asks for both halves of one box', async () => {
    await drag(page, 85, 200, 60, 220);
    await expect.poll(asked).toHaveLength(4);
    const [before, one, other] = asked().slice(-3);
    expect([one!.type_search, other!.type_search].sort()).toEqual(['bbox', 'cluster']);
    expect(one!.bbox).toBe(other!.bbox);
    expect(one!.bbox).not.toBe(before!.bbox);
  });

  await test.step('a marker is pressed, and pressed again', async () => {
    const [south, west, north, east] = asked().at(-1)!.bbox.split(',').map(Number);
    const place = { lat: south! + (north! - south!) * 0.75, lng: (west! + east!) / 2 };
    const offers = [1, 2].map((id) => ({ id, ...place, price: { value: id * 2_290_000 } }));
    await page.route('**/object-realty/search', (route) =>
      route.request().postDataJSON().zoom ? route.fulfill({ json: { data: { offers } } }) : route.fallback(),
    );
    await drag(page, 60, 220, 85, 200);
    await expect(button(page, '2 от 2,29 млн ₽')).toBeVisible();
    await expect(found(page)).toHaveText(/\d{3}/);
    const whole = (await found(page).textContent())!;
    await press(page, '2 от 2,29 млн ₽');
    await expect(found(page)).toHaveText('Найдено 2 объекта');
    await expect(page.getByRole('button', { pressed: true })).toHaveText('2 от 2,29 млн ₽');
    await press(page, '2 от 2,29 млн ₽');
    await expect(found(page)).toHaveText(whole);
    // Three searches of the list, and none of the map.
    expect(asked().slice(4)).toMatchObject(Array(3).fill({ type_search: 'bbox' }));
  });

  await test.step('a cluster at the edge comes closer, into the middle of what the sheet leaves free', async () => {
    await page.unroute('**/object-realty/search');
    const answer = page.waitForResponse((reply) => reply.request().postDataJSON()?.zoom);
    await drag(page, 85, 200, 60, 220);
    const { clusters } = (await (await answer).json()).data;
    const west = clusters.sort((one: Spot, other: Spot) => one.lng - other.lng)[0];
    await press(page, `Группа: ${west.count}`);
    await expect.poll(() => asked().flatMap(({ zoom }) => zoom ?? [])).toEqual([10, '10', '10', '11']);
    const { x, y } = placeIn(asked().at(-1)!, west);
    expect([x, Math.abs(y - 0.5) < 0.1]).toEqual([expect.closeTo(0.5), true]);
  });

  await test.step('the sheet goes down with a mouse, which opens nothing, and what lay under it is searched', async () => {
    const above = asked();
    await page.mouse.move(200, 520);
    await page.mouse.down();
    await page.mouse.move(200, 800, { steps: 10 });
    await page.mouse.up();
    await expect.poll(() => topOfSheet(page)).toBeGreaterThan(690);
    await expect(found(page)).toBeVisible();
    await expect.poll(asked).toHaveLength(above.length + 2);
    const [list, map] = asked().slice(-2);
    expect(list!.bbox).toBe(map!.bbox);
    const { bbox } = above.at(-1)!;
    const corner = { lat: Number(bbox.split(',')[0]), lng: Number(bbox.split(',')[1]) };
    expect(placeIn(list!, corner)).toEqual({ x: expect.closeTo(0), y: expect.closeTo(0.5, 1) });
  });
});

test('prices that would lie on each other are dots, until the map is closer', async ({
  signedPage: page,
}) => {
  await openMap(page, 'Новостройки');
  const prices = page.getByLabel('Карта').getByRole('button', { name: /₽$/ });
  const widths = () => prices.evaluateAll((all) => all.map((one) => one.clientWidth));
  const dots = async () => (await widths()).filter((width) => width < 20).length;
  await expect(prices).toHaveCount(8);
  // Two complexes with four buildings each: two prices are shown, and the other buildings are dots.
  expect(await dots()).toBe(6);

  await test.step('a heap of dots comes apart', async () => {
    const dot = (await prices.nth(2).boundingBox())!;
    await page.touchscreen.tap(dot.x + 6, dot.y + 6);
    await expect(found(page)).toHaveText('Найдено 4 объекта');
    await expect(prices).toHaveCount(4);
    await atRest(page);
    for (const price of await prices.all()) await expect(price).toBeInViewport({ ratio: 1 });
    expect(await dots()).toBe(2);
  });

  await test.step('a pressed dot shows its price, and the filter counts what it will show', async () => {
    const at = (await widths()).findIndex((width) => width < 20);
    await prices.nth(at).tap();
    await expect(page.getByText('Найден 1 объект')).toBeVisible();
    await expect(prices.nth(at)).toHaveAttribute('aria-pressed', 'true');
    expect((await widths())[at]).toBeGreaterThan(60);
    await press(page, 'Фильтры');
    await expect(button(page, /^Показать \d/)).toHaveText('Показать 24 новостройки');
  });

  await test.step('zooming in gives each its price', async () => {
    await goBack(page);
    for (const _ of [1, 2]) {
      await page.touchscreen.tap(200, 300);
      await page.touchscreen.tap(200, 300);
      await atRest(page);
    }
    await expect.poll(dots).toBe(0);
    await expect(prices.first()).toBeVisible();
  });
});

test('a city in the filter moves the map; a failed search says so and is tried again', async ({
  signedPage: page,
  platform,
}) => {
  const recover = platform.control.answer('/external-object/search', 'offline', Number.POSITIVE_INFINITY);
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await press(page, 'Парсер');
  await expect(page.getByText('Не удалось загрузить список')).toBeVisible();
  await expect(found(page)).toHaveCount(0);
  recover();
  await press(page, 'Попробовать снова');
  const place = async () => {
    await atRest(page);
    return (await button(page, /^Группа/)
      .first()
      .boundingBox())!;
  };
  const before = await place();

  await press(page, 'Фильтры');
  await press(page, /^Показать [1-9]/);
  expect(await place()).toEqual(before);

  await press(page, 'Фильтры');
  const inRegion = (await button(page, /^Показать [1-9]/).textContent())!;
  await press(page, /^Адрес(:|$)/);
  await page.getByRole('dialog').getByRole('textbox').fill('санкт');
  await page.getByRole('dialog').getByText('Санкт-Петербург', { exact: true }).first().tap();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The button cannot be pressed while the records are being counted.
  await expect(button(page, /^Показать \d/)).not.toHaveText(inRegion);
  await press(page, /^Показать \d/);
  await expect(page.getByText(/^Санкт-Петербург, /).first()).toBeVisible();
  const { y, height } = await place();
  expect(y + height).toBeLessThan(await topOfSheet(page));

  const reconnect = platform.control.disconnect();
  await drag(page, 60, 220, 85, 200);
  await expect(page.getByText('Не удалось загрузить список')).toBeVisible();
  // These records were found in another region.
  await expect(page.getByText(/^Санкт-Петербург, /)).toHaveCount(0);
  reconnect();
  await press(page, 'Попробовать снова');
  await expect(found(page)).toHaveText(/ [1-9]/);
  await expect(page.getByLabel('Карта').getByRole('button').first()).toBeInViewport();

  const moved = await place();
  await press(page, 'Фильтры');
  await press(page, /^Показать [1-9]/);
  expect(await place()).toEqual(moved);
});

test('a listing becomes one object, after a refusal that loses nothing', async ({
  signedPage: page,
  platform,
}) => {
  await openMap(page, 'Парсер');
  await page.touchscreen.tap(200, 560);
  await press(page, 'Еще');
  await press(page, 'Создать объект');
  await input(page, 'Имя').fill('Не та');
  await press(page, 'Отмена');
  await press(page, 'Еще');
  await press(page, 'Создать объект');
  await expect(button(page, 'Создать')).toBeDisabled();
  await press(page, /^Дата следующего контакта/);
  const date = page.getByRole('dialog').getByRole('textbox', { name: 'Дата' });
  await date.tap();
  await date.pressSequentially('050320400900');
  await press(page, 'Применить');
  await page.getByRole('textbox', { name: 'Имя' }).fill('Анна');
  const phone = page.getByRole('textbox', { name: 'Телефон' });
  await phone.pressSequentially('912345');
  await press(page, 'Создать');
  await expect(page.getByText('Номер должен состоять из 10 цифр.')).toBeVisible();
  await expect(phone).toHaveValue(/^\(912\) 345/);

  await phone.fill('');
  await phone.fill('+49 30 1234567');
  await expect(page.getByText(/Проверьте номер и код страны/)).toBeVisible();
  await expect(phone).toHaveValue('');
  await phone.pressSequentially('84951234567');
  await expect(phone).toHaveValue('(495) 123 45 67');
  platform.control.answer('create-object-realty', { delay: 300 });
  await button(page, 'Создать').dblclick();
  await expect(page.getByText('Объект создан')).toBeVisible();
  await expect(phone).toHaveCount(0);
  expect(platform.control.requests('create-object-realty').map(({ body }) => body)).toEqual([
    expect.anything(),
    {
      contact_name: 'Анна',
      contact_phone: '4951234567',
      date_next_contact: '2040-03-05T09:00:00.000+03:00',
      external_object_id: expect.any(Number),
    },
  ]);
});

test('a new building is created, and opens with its five rows of flats', async ({ signedPage: page }) => {
  await openMap(page, 'Новостройки');
  await press(page, 'Создать');
  await expect(page.getByText('Создать новостройку')).toBeVisible();
  for (const [field, value] of [
    ['Застройщик', 'Донстрой'],
    ['Жилой комплекс', 'Символ'],
  ] as const) {
    await press(page, `${field}* Не заполнено`);
    await page.getByRole('dialog').getByRole('textbox').fill(value);
    await page.getByRole('dialog').getByRole('button', { name: value }).first().tap();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  await page.getByRole('textbox', { name: 'Корпус' }).fill('12');
  await press(page, 'Создать');
  await expect(page.getByText('ЖК «Символ», корпус 12')).toBeVisible();
  await expect(page.getByText('-', { exact: true }).filter({ visible: true })).toHaveCount(5);
});
