import { agent, expect, signIn, test } from './journey';

const INIT = '/api/service/initialize/data';

for (const [answer, text] of [
  [403, 'Нет доступа'],
  [404, 'Нет данных'],
  [500, 'Проблемы на сервере'],
  ['broken', /ответ/i],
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
  platform.control.answer(INIT, 401, 2);
  await signedPage.reload();
  await expect(signedPage.getByPlaceholder('Пароль')).toBeVisible();
});

const PLACEHOLDER = 'Найти раздел';
/** A text in the form in which the minifier may write it. */
const escaped = (text: string) =>
  [...text].map((letter) => (letter > '~' ? `\\\\u0${letter.charCodeAt(0).toString(16)}` : letter)).join('');

test('a screen that fails to draw leaves the others alone', async ({ page, platform, faults }) => {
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
  expect(faults.splice(0).join()).toContain('gone');
});
