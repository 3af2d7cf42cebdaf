import type { Page } from '@playwright/test';
import type { RunningPlatform } from '../local-platform/listen';
import { agent, expect, signIn, test } from './journey';

const INIT = '/api/service/initialize/data';

test('signs in, stays signed in and leaves for good', async ({ page, platform }) => {
  await page.goto('/');
  await signIn(page, { ...agent, password: 'a&b+c%d' });
  await expect(page.getByText('Неверный логин или пароль')).toBeVisible();
  expect(platform.control.requests('/oauth/token').at(-1)?.status).toBe(400);

  await signIn(page, agent);
  await expect(page.getByText('Здравствуйте')).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(5);
  await expect(page.getByRole('tab', { selected: true })).toHaveAccessibleName('Рабочий стол');

  await page.reload();
  await page.getByRole('tab', { name: 'Меню' }).click();
  await page.getByText('Выйти из приложения').click();
  await expect(page.getByPlaceholder('Пароль')).toBeVisible();
  await page.reload();
  await expect(page.getByPlaceholder('Пароль')).toBeVisible();
});

/** The app judges a token by its end alone, so one that lives for seconds is let die. */
async function signInForSeconds(page: Page, { control }: RunningPlatform) {
  const life = 8;
  control.setTokenLife(life);
  await page.goto('/');
  await signIn(page, agent);
  await page.getByRole('tablist').waitFor();
  await page.waitForTimeout(life * 1000);
}

test('requests that meet an expired token share one refresh', async ({ page, platform }) => {
  await signInForSeconds(page, platform);
  platform.control.setTokenLife(600);
  platform.control.log.length = 0;
  await page.reload();
  await page.getByRole('tablist').waitFor();
  await expect.poll(() => platform.control.requests('/api/notify').at(-1)?.status).toBe(200);
  const { log } = platform.control;
  expect(log.filter(({ path }) => path.endsWith('/token'))).toHaveLength(1);
  expect(log.filter(({ status = 0 }) => status >= 400)).toEqual([]);
});

test('a refused refresh ends the session once', async ({ page, platform }) => {
  await signInForSeconds(page, platform);
  platform.control.refuseRefresh(5);
  await page.reload();
  await expect(page.getByPlaceholder('Пароль')).toBeVisible();
  await page.waitForTimeout(500);
  expect(platform.control.requests('/token').filter(({ status }) => status !== 200)).toHaveLength(1);
});

for (const [answer, text] of [
  [403, 'Нет доступа'],
  [404, 'Нет данных'],
  [500, 'Проблемы на сервере'],
  ['broken', /ответ/i],
  ['offline', /соединени|сет/i],
] as const) {
  test(`a start that meets "${answer}" says so and the next one works`, async ({ page, platform }) => {
    await page.goto('/');
    await signIn(page, agent);
    await page.getByRole('tablist').waitFor();
    platform.control.answer(INIT, answer);
    await page.reload();
    await expect(page.getByRole('alert')).toContainText(text);
    await expect(page.getByPlaceholder('Пароль')).toBeVisible();
    await page.reload();
    await expect(page.getByRole('tablist')).toBeVisible();
  });
}

test('a refused token ends on sign-in', async ({ signedPage, platform }) => {
  platform.control.answer(INIT, 401);
  await signedPage.reload();
  await expect(signedPage.getByPlaceholder('Пароль')).toBeVisible();
});

const PLACEHOLDER = 'Найти раздел';
/** As the minifier may write it. */
const escaped = (text: string) =>
  [...text].map((letter) => (letter > '~' ? `\\\\u0${letter.charCodeAt(0).toString(16)}` : letter)).join('');

test('a screen that fails to draw leaves the others alone', async ({ page, platform }) => {
  await page.route('**/Menu-*.js', async (route) => {
    const script = await (await route.fetch()).text();
    const broken = script.replace(new RegExp(`"(${PLACEHOLDER}|${escaped(PLACEHOLDER)})"`, 'i'), 'null.gone');
    expect(broken).not.toBe(script);
    await route.fulfill({ contentType: 'text/javascript', body: broken });
  });
  await page.goto(platform.url);
  await signIn(page, agent);
  await page.getByRole('tab', { name: 'Меню' }).click();
  await expect(page.getByText('Произошла ошибка')).toBeVisible();
  await page.getByRole('tab', { name: 'Рабочий стол' }).click();
  await expect(page.getByText('Произошла ошибка')).toBeHidden();
  await page.getByRole('tab', { name: 'Меню' }).click();
  await page.getByRole('button', { name: 'Вернутся на главную' }).click();
  await expect(page.getByRole('tab', { selected: true })).toHaveAccessibleName('Рабочий стол');
});
