import type { Page } from '@playwright/test';
import { sampleRecord } from '../local-platform/samples';
import { ACCOUNTS } from '../local-platform/samples/accounts';
import { button, drag, expect, goBack, heading, nestedControls, press, seen, test } from './journey';

const sheet = (page: Page) => page.getByRole('dialog');

async function openList(page: Page, title: string) {
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await press(page, new RegExp(`^${title}( ?new)?$`, 'i'));
  await expect(heading(page, title)).toBeVisible();
}

async function nextStep(page: Page, title: string) {
  await press(page, 'Далее');
  await expect(heading(page, title)).toBeVisible();
}

test.describe('a head, whose menu has every application', () => {
  test.use({ account: ACCOUNTS.find(({ role }) => role === 'Head_company')! });

  for (const { title, alias, cell, creation } of [
    {
      title: 'Страховки',
      alias: 'insurance',
      cell: /Статус.+Вид страхования/,
      creation: 'Создать страховку',
    },
    { title: 'Оценка', alias: 'appraisal', cell: /Статус.+Желаемый срок/, creation: 'Создать оценку' },
    {
      title: 'Коммуникации',
      alias: 'communications',
      cell: /Статус.+Результат/,
      creation: 'Создать коммуникацию',
    },
    { title: 'Документы', alias: 'contract', cell: /Статус.+Вид документа/, creation: 'Создать документ' },
    { title: 'Новости', alias: 'news', cell: / • /, creation: 'Создать новость' },
    { title: 'Заказ в разработку', alias: 'order-development', cell: /^Новый.+/, creation: 'Создать заказ' },
  ]) {
    test(`goes from the list of ${alias} to a card and to a new record`, async ({ signedPage: page }) => {
      await openList(page, title);
      await button(page, cell)
        .first()
        .tap({ position: { x: 200, y: 20 } });
      await expect(page.getByTestId(`card_detail_${alias}`)).toBeVisible();
      await goBack(page);
      await press(page, 'Создать');
      await expect(heading(page, creation)).toBeVisible();
    });
  }
});

test('a mortgage lead is made by hand after a choice', async ({ signedPage: page }) => {
  await openList(page, 'Заявки на ипотеку');
  await press(page, 'Создать');
  await expect(button(page, 'Открыть ипотечный калькулятор')).toBeVisible();
  await press(page, 'Создать заявку на ипотеку');
  await press(page, /^Клиент/);
  await page.getByTestId('bottom_sheet_items_picker_text_input').pressSequentially('анна');
  await sheet(page).getByRole('button', { name: /Анна/ }).first().tap();
  await expect(sheet(page)).toHaveCount(0);
  await press(page, 'Создать');
  await expect(page.getByTestId('card_detail_mortgage-lead')).toBeVisible();
});

test('the low rows of the staff go on past the first page', async ({ signedPage: page, platform }) => {
  await openList(page, 'Пользователи');
  await expect(button(page, /^\+7 \(\d{3}\) \d{3}-\d{4}$/).first()).toBeVisible();
  await expect(nestedControls(page)).toHaveCount(0);
  await expect(async () => {
    await drag(page, 200, 700, 200, 150);
    expect(platform.control.requests('/eav/user/search').map(({ body }) => body)).toContainEqual(
      expect.objectContaining({ offset: 20 }),
    );
  }).toPass({ intervals: [0] });
});

test('favourites are narrowed to one application, and lead to their records', async ({
  signedPage: page,
  platform: { control },
}) => {
  control.answer('/eav/favorite/init', 500);
  await openList(page, 'Избранное');
  await press(page, 'Попробовать снова');
  await expect(button(page, /.Сделки$/).first()).toBeVisible();
  await press(page, /^Заявки ?\d+$/);
  await expect(button(page, /.Сделки$/)).toHaveCount(0);
  const body = (type: string) => ({
    filter_values: {
      filters: [
        { external_id: 'model_type', structure_type: 'terms', values: [type] },
        { external_id: 'author_id', structure_type: 'terms', values: [{ special: 'myself' }] },
        { external_id: 'active', structure_type: 'terms', values: [true] },
      ],
      sort_by: 'updated_at',
      sort_direction: 'desc',
    },
    limit: 10,
    offset: 0,
  });
  const firstPages = () =>
    control
      .requests('/eav/favorite/', 'POST')
      .map((request) => request.body as { offset?: number })
      .filter(({ offset }) => !offset);
  await expect.poll(firstPages).toEqual([body(''), body('Bid')]);
  await press(page, /.Заявки$/);
  await expect(seen(page, 'Результаты контактов')).toBeVisible();
});

test('the checklist of a new expertise is filled, and outlives a failed list of documents', async ({
  signedPage: page,
  platform: { control },
}) => {
  await openList(page, 'Первичные экспертизы');
  await press(page, 'Создать');
  await expect(heading(page, 'Создать экспертизу')).toBeVisible();
  await press(page, /^Объект.*Не заполнено/);
  await page.getByTestId('bottom_sheet_items_picker_text_input').pressSequentially('улица');
  await sheet(page).getByRole('button', { name: /улица/ }).first().tap();
  await expect(sheet(page)).toHaveCount(0);
  await press(page, 'Создать');

  await press(page, 'Добавить документ');
  await press(page, 'Паспорт');
  await press(page, 'Согласие супруга');
  await press(page, /^Применить/);
  await press(page, 'Назначение: Паспорт');
  await page.getByRole('checkbox', { name: 'В наличии' }).tap();
  await press(page, /^Применить/);
  await press(page, 'Назначение: Согласие супруга');
  await press(page, 'Удалить из списка');
  await press(page, 'Изменить');
  await expect(button(page, 'Изменить')).toHaveCount(0);
  const { path, body } = control.requests('/eav/expertise/', 'POST').at(-1)!;
  const passport = [{ relation_alias: 'document', relation_id: 1 }];
  expect(body).toEqual({ lawDocsMustHave: passport, lawDocsAvailable: passport });

  await goBack(page);
  await expect(heading(page, 'Первичные экспертизы')).toBeVisible();

  const link = path.replace('/api/eav', '');
  control.answer('/plugin-documents/', 500);
  await page.goto(link);
  await press(page, 'Добавить документ');
  await press(page, /^Применить/);
  await press(page, 'Изменить');
  await expect(button(page, 'Изменить')).toHaveCount(0);
  await page.goto(link);
  await expect(page.getByTestId('document_1')).toHaveText('ПаспортВ наличии');
});

test('an extract is ordered for an address that the register finds', async ({
  signedPage: page,
  platform: { control },
}) => {
  await openList(page, 'Выписки ЕГРН');
  await press(page, 'Создать');
  await nextStep(page, 'Вид выписки');
  await press(page, 'О переходе прав');
  await nextStep(page, 'Адрес объекта');
  await page.getByRole('textbox', { name: 'Адрес объекта' }).fill('тверская 12');
  await press(page, /кв\. 1$/);
  await press(page, /кв\. 2$/);
  await nextStep(page, 'Кадастровый номер');
  const cadastralNumber = (await seen(page, /^77:/).textContent())!;
  await page.getByTestId('full_screen_step_creation_create').tap();
  await expect(page.getByTestId('card_detail_egrn')).toBeVisible();
  const address = expect.stringMatching(/Тверская.* 12, кв\. 2$/);
  expect(control.requests('/eav/egrn/create').map(({ body }) => body)).toEqual([
    {
      type: 2,
      custom_address: address,
      address,
      cadastralNumber,
      user: { relation_alias: 'users', relation_id: 1 },
    },
  ]);
});

test('an extract for an object with a number asks for no address', async ({ signedPage: page }) => {
  await openList(page, 'Выписки ЕГРН');
  await press(page, 'Создать');
  await press(page, 'Выбрать из созданных');
  const address = sampleRecord('object-realty', 2).title;
  await sheet(page).getByRole('textbox').fill(address);
  const found = page.waitForResponse(/find-address-by-object_realty/);
  await sheet(page).getByRole('button', { name: address }).first().tap();
  const { cadastralNumber } = (await (await found).json()).data;
  await nextStep(page, 'Вид выписки');
  await press(page, 'О переходе прав');
  await nextStep(page, 'Кадастровый номер');
  await expect(seen(page, cadastralNumber)).toBeVisible();
});

test("a bid's tile lists its own orders, in which the bid is pressed for itself", async ({
  signedPage: page,
  platform: { control },
}) => {
  const bid = { id: 36, title: 'Заявка', application: { alias: 'bid' }, fields: [] };
  control.answer('POST /api/eav/bid/search', { status: 200, body: { data: [bid] } });
  await openList(page, 'Заявки');
  await button(page, /Позвонить\s*Результат$/).tap({ position: { x: 200, y: 10 } });
  await press(page, /юристам.*\d|\d.*юристам/);
  await expect(heading(page, 'Заказ юристам')).toBeVisible();
  await expect(button(page, /продать.*№36$/).first()).toBeVisible();
  await expect(button(page, /№(?!36$)\d+$/)).toHaveCount(0);
  await press(page, /^\S+ \S+: продать.*№36$/);
  await expect(heading(page, 'Заявка продавца')).toBeVisible();
  await expect(page.getByTestId('card_detail_order-lawyer')).toHaveCount(0);
});
