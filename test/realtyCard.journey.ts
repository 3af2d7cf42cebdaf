import type { Page } from '@playwright/test';
import { agent, button, drag, expect, goBack, nestedControls, press, seen, signIn, test } from './journey';

async function open(page: Page, path: string) {
  await page.goto(path);
  await signIn(page, agent);
}

test('a draft is refused twice, completed with what is asked for, and goes to moderation', async ({
  page,
  platform,
}) => {
  const answerRelations = platform.control.hold('/plugin-relations', 2);
  await open(page, '/object-realty/4');
  await expect(button(page, 'Поделиться адресом')).toBeVisible();
  // Only the related records tell whether it was ever sent.
  await expect(page.getByText('Разместите объект на досках')).toHaveCount(0);
  answerRelations();
  await press(page, 'Повторить');
  await press(page, 'Да, продолжить');
  await press(page, 'Заполнить сейчас');
  await press(page, 'Добавить фото');
  await page.getByRole('checkbox', { name: 'Фото 1', exact: true }).tap();
  await press(page, 'Прикрепить файлы (1)');
  await expect.poll(() => platform.control.requests('/api/upload', 'POST')[0]?.status).toBeDefined();
  // The input still has the focus when the button is pressed.
  await page.getByRole('textbox', { name: 'Кадастровый номер' }).pressSequentially('77:01:5');
  await press(page, 'Отправить');

  await expect(page.getByText('Не удалось отправить')).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Кадастровый номер' })).toHaveValue('77:01:5');
  await press(page, /^Основание собственности/);
  await press(page, 'Наследство');
  await press(page, 'Отправить');

  await expect(seen(page, /^Планируем закончить до \S+\. \d\d/)).toBeVisible();
  await expect(seen(page, '77:01:5')).toBeVisible();
  const always = { _return_model: true, activation: 1, template_id: 121 };
  const filled = { ...always, cad_number: '77:01:5', images: [expect.objectContaining({ sort: 1 })] };
  expect(platform.control.requests('/api/eav/object-realty/4', 'POST').map(({ body }) => body)).toEqual([
    always,
    { ...filled, foundation_ownership: null },
    { ...filled, foundation_ownership: expect.anything() },
  ]);

  await press(page, /^Идет модерация/);
  await expect(seen(page, 'Новая')).toBeVisible();
});

test("an active object shows its adverts and calls, or that they have not come; a colleague's shows its agent and cannot be changed", async ({
  page,
  platform,
}) => {
  platform.control.answer('/bid-links/', 'offline');
  await open(page, '/object-realty/6');
  await expect(seen(page, 'Не удалось загрузить сведения о рекламе')).toBeVisible();
  await expect(page.getByText('Ожидает размещения')).toHaveCount(0);

  await press(page, 'Попробовать снова');
  await press(page, /^Реклама остановлена/);
  await expect(seen(page, 'Добавьте фотографии кухни и санузла')).toBeVisible();
  // Without the expired advert.
  await expect(button(page, 'Поделиться')).toHaveCount(3);

  await page.goto('/object-realty/7');
  await expect(seen(page, 'Реклама активна')).toBeVisible();
  await expect(nestedControls(page)).toHaveCount(0);

  await page.goto('/object-realty/14');
  await expect(button(page, /Обращения$/)).toBeVisible();
  await drag(page, 200, 600, 200, 250);
  platform.control.answer('/bid/search', 500);
  await press(page, /Обращения$/);
  await expect(seen(page, 'Не удалось загрузить обращения')).toBeVisible();
  await press(page, 'Попробовать снова');
  await expect(page.getByRole('heading', { name: 'Новые' })).toBeVisible();
  await press(page, /\+7\d{10}/);
  await expect(seen(page, 'Результаты контактов')).toBeVisible();

  await page.goto('/object-realty/18');
  await expect(button(page, /^Связаться/)).toBeVisible();
  await expect(button(page, 'Изменить')).toHaveCount(0);
  await press(page, /^Связаться/);
  await expect(seen(page, 'Открыть профиль')).toBeVisible();
  await expect(page.getByText(/^Реклама |Модерация пройдена/)).toHaveCount(0);
});

test("a bid's object opens; an edited price stands on its card at once, and in its history", async ({
  page,
  platform,
}) => {
  await open(page, '/bid/9');
  await press(page, /^Москва, .*₽/);
  await expect(seen(page, 'Ожидает размещения на площадках')).toBeVisible();
  await press(page, 'Изменить');
  await press(page, /^Цена и вал.* \/ \d+$/);
  const price = page.getByRole('textbox', { name: 'Цена', exact: true });
  await price.tap();
  await price.selectText();
  await page.keyboard.type('77000000');
  await press(page, 'Сохранить');
  await expect(page.getByRole('heading', { name: 'Редактировать' })).toBeVisible();
  await goBack(page);
  await press(page, /^77 000 000 ₽/);
  await expect(page.getByRole('dialog').getByRole('img', { name: 'Цена выросла' })).toBeVisible();
  await expect.poll(() => platform.control.requests('/bid-links/')).toHaveLength(2);
});

test('an analysis from its list has its averages, its link, its objects and its views', async ({
  signedPage: page,
  context,
  platform,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await press(page, /^Подборы \/ СМА/);
  await expect(page.getByRole('heading', { name: 'Подборы / CМА' })).toBeVisible();
  await press(page, /м²: цены на похожие квартиры/);
  await expect(seen(page, 'Просмотры')).toBeVisible();

  platform.control.answer('/object-realty/search', 500);
  await page.goto('/sma/2');
  await expect(seen(page, 'Не удалось загрузить объекты подбора')).toBeVisible();
  await press(page, 'Попробовать снова');
  await expect(page.getByText('Не удалось загрузить объекты подбора')).toHaveCount(0);
  await press(page, 'Копировать ссылку на подбор');
  await expect(page.getByText('Текст скопирован!')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/\/selection\/t1007$/);
  await expect(page.getByRole('heading', { name: /^(Проданные объекты|Объекты в продаже) \d$/ })).toHaveText([
    /^Проданные/,
    /в продаже/,
  ]);
  await expect(seen(page, /^Средняя цена - [\d\s,]+₽ - [\d\s,]+₽\/\u2060м² - \.\.\.$/)).toBeVisible();
  await expect(seen(page, 'Гость')).toBeVisible();
  await press(page, /эт\./);
  await expect(button(page, 'Комиссия')).toBeVisible();

  // The objects stay while they are read again, also if the client has looked at the selection meanwhile.
  await press(page, /^Маркер/);
  await press(page, 'Синий');
  await expect(page.getByText('Модель обновлена')).toBeVisible();
  const { access_token } = platform.signIn(agent.email);
  const headers = { authorization: `Bearer ${access_token}` };
  const reply = await (await fetch(`${platform.url}/api/eav/sma/2`, { headers })).json();
  const body = { ...reply, data: { ...reply.data, views: [] } };
  platform.control.answer('/api/eav/sma/2', { status: 200, body });
  const answer = platform.control.hold('/object-realty/search', 9);
  await goBack(page);
  await expect(page.getByText('Гость')).toHaveCount(0);
  await expect(seen(page, /^Средняя цена/)).toBeVisible();
  answer();
});
