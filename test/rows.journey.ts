import type { Locator } from '@playwright/test';
import {
  agent,
  atRest,
  button,
  drag,
  dragMouse,
  expect,
  nestedControls,
  press,
  signIn,
  tap,
  test,
} from './journey';

test('rows take a finger, a key and a wheel, and none of their buttons stands inside another', async ({
  page,
}) => {
  await page.goto('/');
  await expect(page.getByRole('link', { name: 'политикой конфиденциальности' })).toBeVisible();
  await expect(nestedControls(page)).toHaveCount(0);
  await signIn(page, agent);
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await press(page, 'Заявки');
  const row = page.getByRole('button', { name: /Позвонить\s*Результат$/ }).first();
  await expect(row).toBeVisible();
  await expect(nestedControls(page)).toHaveCount(0);

  const chip = button(page, /^Статус/).first();
  const left = async () => (await chip.boundingBox())!.x;
  await chip.hover();
  const before = await left();
  await page.mouse.wheel(60, 0);
  await expect.poll(left).toBeLessThan(before);

  const card = page.getByTestId('card_detail_bid');
  await row.tap({ position: { x: 250, y: 20 } });
  await expect(page.getByText('Результаты контактов')).toBeAttached();
  await expect(nestedControls(page)).toHaveCount(0);
  await tap(page.getByTestId('back_button').last());
  await expect(card).toHaveCount(0);
  await row.press('Enter');
  await expect(card).toHaveCount(1);
});

test('a card scrolls wherever the finger lands', async ({ page }) => {
  await page.goto('/bid/1');
  await signIn(page, agent);
  const band = page.getByTestId('card_detail_bid');
  const client = page.getByText('Продавец', { exact: true }).locator('../..').getByRole('button').first();
  const top = async () => (await client.boundingBox())!.y;
  const scrollsFrom = async (start: Locator) => {
    const { x, y, width, height } = (await start.boundingBox())!;
    const before = await top();
    await drag(page, x + width / 2, y + height / 2, x + width / 2, y + height / 2 - 60);
    await expect.poll(top).toBeLessThan(before - 20);
  };
  await expect(band).toBeVisible();
  for (const start of [band.getByRole('heading'), band.getByRole('button', { name: /^Маркер/ }), client]) {
    await page.goto('/bid/1');
    await client.waitFor();
    await atRest(page);
    await scrollsFrom(start);
  }
});

test('a mouse and arrows turn the pages of the pictures', async ({ page }) => {
  await page.goto('/external-object/3');
  await signIn(page, agent);
  await press(page, 'Изображение 1');
  const shown = (number: number) => expect(page.getByText(`${number} из `)).toBeVisible();
  await shown(1);
  await dragMouse(page, 350, 400, -300, 10);
  await shown(2);
  await page.keyboard.press('ArrowRight');
  await shown(3);
});
