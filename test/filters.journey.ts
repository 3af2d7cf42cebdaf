import type { Page } from '@playwright/test';
import type { RunningPlatform } from '../local-platform/listen';
import { ACCOUNTS } from '../local-platform/samples/accounts';
import { dayFromNow } from './clock';
import { OF_HIDDEN_TABS } from './desktop';
import { button, expect, openSection, press, rowOf, seen, tap, test } from './journey';

test.use({ account: ACCOUNTS.find(({ role }) => role === 'Head_company')! });

// If there are several, the last one is on top.
const choose = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true }).last().tap();
const type = async (page: Page, name: string, text: string) => {
  await page.getByRole('textbox', { name, exact: true }).fill(text);
  await page.keyboard.press('Enter');
};

/** The number on the button after it has changed. */
async function nextCount(page: Page, before: string) {
  await expect(button(page, /^Показать \d/)).not.toHaveText(before);
  return (await button(page, /^Показать \d/).textContent())!;
}

/** The button takes no press while it counts the records, which may begin just before the tap. */
async function apply(page: Page) {
  const show = button(page, /^Показать/);
  await expect(async () => {
    if (await show.isVisible()) await tap(show);
    expect(await show.count()).toBe(0);
  }).toPass();
}

const SEARCH = '/search';
interface SearchBody {
  type_search?: string;
  filter_values: { filters: { external_id: string; values: unknown }[] };
}
/** The list's own last search. */
const lastSearch = (platform: RunningPlatform) =>
  platform.control
    .requests(SEARCH)
    .filter(({ path }) => !OF_HIDDEN_TABS.test(path))
    .map(({ body }) => body as SearchBody)
    .findLast(({ type_search }) => type_search !== 'meta')
    ?.filter_values.filters.map(({ external_id, values }) => [external_id, values]);

async function openBidFilter(page: Page) {
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await press(page, 'Заявки');
  await press(page, 'Фильтры');
}

test('every type of field filters, and the count follows', async ({ signedPage: page, platform }) => {
  await openBidFilter(page);
  await expect(page.getByText('Выбрано: 0')).toBeVisible();
  let count = await nextCount(page, '');
  const changes: [field: string, change: () => Promise<void>][] = [
    [
      'Цветная метка',
      async () => {
        await press(page, 'Цветная метка');
        await choose(page, 'Не задано');
        await press(page, 'Применить');
      },
    ],
    [
      'Дата создания',
      async () => {
        await press(page, 'Дата создания');
        const from = page.getByRole('textbox', { name: 'Дата' }).first();
        await from.tap();
        await from.fill(dayFromNow(-350));
        await press(page, 'Применить');
      },
    ],
    ['Статус', () => choose(page, 'Все открытые')],
    [
      'Агент',
      async () => {
        await press(page, 'Агент');
        await press(page, 'Мой отдел');
        await press(page, 'Применить');
      },
    ],
    ['Тип клиента', () => choose(page, 'Собственник')],
    ['Интересует ипотека', () => choose(page, 'Нет')],
    ['Плановый вал', () => type(page, 'Плановый вал, от', '200000')],
    ['Примечание', () => type(page, 'Примечание', 'а')],
  ];
  for (const [field, change] of changes) {
    await press(page, 'Найти');
    await page.getByPlaceholder('Название поля').fill(field.toUpperCase());
    // The other fields disappear when the typing pauses.
    await expect(page.getByText('Клиент', { exact: true })).toHaveCount(0);
    await change();
    count = await nextCount(page, count);
    await press(page, 'Назад');
    await expect(page.getByPlaceholder('Название поля')).toHaveCount(0);
  }
  await expect(page.getByText(`Выбрано: ${changes.length}`)).toBeVisible();

  await press(page, 'Выбранные');
  await expect(page.getByText('Мой отдел')).toBeVisible();
  await rowOf(button(page, 'Агент: Мой отдел')).getByRole('button', { name: 'Равно' }).tap();
  await expect(page.getByText('Не равно: Мой отдел')).toBeVisible();
  count = await nextCount(page, count);
  await expect(page.getByText('Клиент', { exact: true })).toHaveCount(0);

  await press(page, 'Назад');
  await press(page, 'Фильтры');
  await expect(page.getByText('Выбрано: 0')).toBeVisible();
  expect(lastSearch(platform)).toEqual([]);
});

test('what is chosen right before the filter is applied still counts', async ({
  signedPage: page,
  platform,
}) => {
  await openBidFilter(page);
  await expect(button(page, /^Показать \d/)).toBeVisible();
  await choose(page, 'Срыв');
  await apply(page);
  await expect.poll(() => lastSearch(platform)).toEqual([['status_id', [606]]]);
  await expect(button(page, 'Срыв').first()).toBeVisible();

  await expect.poll(() => platform.control.statuses('/bid/save-settings')).toEqual([200]);
  await page.reload();
  await openBidFilter(page);
  await expect(page.getByRole('checkbox', { name: 'Срыв' })).toBeChecked();
  await choose(page, 'Были показы');
  await press(page, 'Очистить');
  await apply(page);
  await expect.poll(() => lastSearch(platform)).toEqual([]);
});

test.describe('fields that bids do not have', () => {
  const openFilterOf = async (page: Page, section: string) => {
    await openSection(page, section);
    await press(page, 'Фильтры');
    await expect(button(page, /^Показать \d/)).toBeVisible();
  };

  test('an address and a phone', async ({ signedPage: page, platform }) => {
    await openFilterOf(page, 'Объекты');
    await press(page, 'Адрес');
    await page.getByPlaceholder('Адрес').fill('тверская');
    const release = platform.control.hold('/geo-suggest/geocode-for-search');
    await page.getByText('Россия, Москва, Тверская улица', { exact: true }).tap();
    await press(page, /^Показать/);
    release();
    const street = { region: [expect.any(Number)], geo: [{ type: 'street', id: expect.any(Number) }] };
    await expect.poll(() => lastSearch(platform)).toEqual([['address', [street]]]);
    await press(page, 'Фильтры');
    await expect(seen(page, /^Россия, Москва, Тверская улица$/)).toBeVisible();
    await press(page, 'Назад');
    await press(page, 'Назад');

    await openFilterOf(page, 'Контакты');
    await type(page, 'Основной телефон', '916');
    await apply(page);
    await expect.poll(() => lastSearch(platform)).toEqual([['main_phone', [{ code_id: '+7', phone: 916 }]]]);
  });
});
