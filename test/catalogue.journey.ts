import { button, expect, openStory, pickStory, press, pressEscape, test } from './journey';

test.use({ environment: 'development', desktop: 'whole' });

test('a developer finds a component, tries it and changes it', async ({ signedPage: page, platform }) => {
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await page.getByRole('button', { name: 'Библиотека компонентов' }).tap();
  await expect(page.getByRole('heading', { name: 'ZemlarBook' })).toBeVisible();

  await pickStory(page, 'TelegramTabs');
  await page.getByRole('button', { name: 'Последняя' }).tap();
  await expect(page.getByRole('tab', { name: 'Моя компания' })).toBeInViewport();
  await expect(page.getByText('Выбрано: Моя компания')).toBeVisible();
  await page.getByRole('button', { name: 'Параметры' }).tap();
  await page.getByPlaceholder('count').fill('7');
  await page.getByRole('button', { name: 'Параметры' }).tap();
  await expect(page.getByRole('tab', { name: 'Заявки 7' })).toBeAttached();
  await press(page, 'Назад');

  // The photo is requested with the user's token. Until it is loaded the initials are shown.
  platform.control.answer('/api/upload/650', 500);
  await pickStory(page, 'Avatar');
  const initials = page.getByText('СМ', { exact: true }).filter({ visible: true });
  await expect(initials).toHaveCount(4);
  await page.getByRole('button', { name: 'Параметры' }).tap();
  await page.getByPlaceholder('url').fill(`${platform.url}/api/upload/651`);
  await expect(initials).toHaveCount(0);
  expect(platform.control.requests('/api/upload/651')).toMatchObject([
    { query: { preset: 'avatar' }, status: 200 },
  ]);
  await press(page, 'Назад');

  await pickStory(page, 'TopBar');
  await page.getByRole('button', { name: 'Найти' }).tap();
  await expect(page.getByPlaceholder('Найти заявку')).toBeFocused();
  await expect(page.getByRole('heading', { name: 'Заявки' })).toBeHidden();
  await pressEscape(page);
  await expect(page.getByRole('heading', { name: 'Заявки' })).toBeVisible();
  await pressEscape(page);
  await expect(page.getByRole('heading', { name: 'ZemlarBook' })).toBeVisible();
});

test('every listed story is drawn, and redrawn by its knobs', async ({ signedPage: page }) => {
  await press(page, 'Библиотека компонентов');
  const rows = button(page, /^• /);
  await expect(rows).toHaveCount(28);
  for (const row of await rows.allTextContents()) {
    await press(page, row);
    await expect(page.getByRole('heading', { name: row.slice(2) })).toBeVisible();
    if (row === '• FormRelationComponent') {
      await press(page, 'Параметры');
      await page.getByPlaceholder('error').fill('Не тот человек');
      await expect(page.getByText('Не тот человек')).toBeVisible();
    }
    await press(page, 'Назад');
  }
});

test("the developers' screens open any card, a map of mocks and the catalogue", async ({
  signedPage: page,
}) => {
  await press(page, 'Перейти в TestNavigationScreen');
  await expect(button(page, 'Перейти в карточку № 123 Заявки')).toBeVisible();
  await press(page, 'Заявки');
  await press(page, 'Сделки');
  await page.getByRole('textbox', { name: 'ID' }).fill('012a');
  await press(page, /^Перейти в карточку/);
  await expect(page.getByTestId('card_detail_deal')).toContainText('№ 12');
  await press(page, 'Назад');
  await press(page, 'Назад');

  await openStory(page, 'TestScreens');
  await press(page, 'TestClustersYaMap');
  await press(page, 'add all markers');
  await expect(page.getByText(/млн/).first()).toBeVisible();
  await press(page, 'clear markers');
  await expect(page.getByText(/млн/)).toHaveCount(0);
  await pressEscape(page);
  await press(page, 'TestImageField');
  await expect(page.getByText('Добавить изображение')).toBeVisible();
  await pressEscape(page);
  await press(page, 'ZemlarBookOverlay');
  await press(page, 'ZemlarBook');
  await expect(button(page, /^• /)).toHaveCount(28);
  await expect(button(page, 'ZemlarBook')).toBeVisible();
});
