import { expect, test } from './journey';
test.use({ environment: 'development' });
test('x', async ({ signedPage: page, platform }) => {
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await page.getByRole('button', { name: 'Библиотека компонентов' }).tap();
  platform.control.answer('/api/upload/601', 500);
  await page.getByRole('button', { name: `• Avatar` }).tap();
  await page.waitForTimeout(2000);
  console.log(JSON.stringify(platform.control.requests('upload').map((r) => [r.path, r.status, r.userId, Object.keys(r.headers)])));
  await page.screenshot({ path: '/tmp/bench/x.png' });
});
