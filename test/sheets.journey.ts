import type { Page } from '@playwright/test';
import { button, drag, expect, goBack, openStory, press, pressEscape, test } from './journey';

test.use({ environment: 'development' });

const sheet = (page: Page) => page.getByRole('dialog');
const answers = (page: Page) => page.getByLabel('Ответы');

/** The page of the catalogue that opens every sheet and prints the arguments of its callback. */
async function openGallery(page: Page) {
  await openStory(page, 'Sheets');
  await expect(answers(page)).toHaveText('Ответов еще нет');
}

test('a sheet answers once, or not at all', async ({ signedPage: page }) => {
  await openGallery(page);
  const open = async () => {
    await button(page, 'ActionSheet').tap();
    await expect(button(page, 'Позвонить')).toBeInViewport({ ratio: 1 });
  };

  await open();
  await button(page, 'Скрыть').tap({ position: { x: 200, y: 100 } });
  await expect(sheet(page)).toHaveCount(0);
  await open();
  await goBack(page);
  await expect(sheet(page)).toHaveCount(0);
  await open();
  await drag(page, 200, 500, 200, 780);
  await expect(sheet(page)).toHaveCount(0);
  await button(page, 'TextValue').tap();
  const text = page.getByRole('textbox', { name: 'Что решили' });
  await text.fill('Созвонились');
  const { y } = (await text.boundingBox())!;
  // A drag must not discard the typed text without a question.
  await drag(page, 200, y - 40, 200, 820);
  await press(page, 'Отмена');
  await expect(text).toHaveValue('Созвонились');
  await expect(text).toBeInViewport({ ratio: 1 });
  await press(page, 'Закрыть');
  await press(page, 'Выйти');
  await expect(sheet(page)).toHaveCount(0);
  await expect(answers(page)).toHaveText('Ответов еще нет');

  await open();
  await page.getByText('Написать').dblclick();
  await expect(sheet(page)).toHaveCount(0);
  await expect(answers(page)).toHaveText('ActionSheet: "write"');
});

test('a sheet takes the keys, and gives them back to its opener', async ({ signedPage: page }) => {
  await openGallery(page);
  const opener = button(page, 'ChooseMultiple');
  await opener.press('Enter');
  const choice = sheet(page).getByRole('checkbox').first();
  await expect(choice).toBeVisible();
  // Also backwards, since the dimmed screen comes before the sheet.
  for (const key of ['Tab', 'Shift+Tab', 'Shift+Tab', 'Tab']) {
    await page.keyboard.press(key);
    await expect(page.locator('[aria-hidden=true] :focus')).toHaveCount(0);
  }
  const checked = !(await choice.isChecked());
  await choice.press('Space');
  await expect(choice).toBeChecked({ checked });
  await pressEscape(page);
  await expect(opener).toBeFocused();

  // The button that opened the second sheet has gone with the first one.
  await button(page, 'SheetAfterSheet').press('Enter');
  await button(page, 'Изменить').press('Enter');
  await expect(sheet(page).getByRole('textbox')).toBeVisible();
  await pressEscape(page);
  await expect(button(page, 'SheetAfterSheet')).toBeFocused();
});

test('a sheet opened from the answer of another stays on top', async ({ signedPage: page }) => {
  await openGallery(page);
  await button(page, 'SheetAfterSheet').tap();
  await button(page, 'Изменить').tap();
  await expect(sheet(page)).toHaveCount(1);
  const reason = page.getByRole('textbox');
  await reason.tap();
  // The window is as small as with an open keyboard.
  await page.setViewportSize({ width: 390, height: 420 });
  await expect(reason).toBeInViewport({ ratio: 1 });
  await reason.fill('Передумал');
  await button(page, 'Готово').tap();
  await expect(answers(page)).toHaveText('SheetAfterSheet: ["Передумал"]');
});

test('each kind of sheet hands back what was chosen or typed', async ({ signedPage: page }) => {
  await openGallery(page);
  const last = (answer: string) => expect(answers(page)).toContainText(answer);

  await button(page, 'IndependentPick').tap();
  await button(page, 'Применить').tap();
  await expect(page.getByRole('alert')).toHaveText('Выберите значение в каждой секции');
  await button(page, 'По доходу').tap();
  await button(page, 'Применить').tap();
  await last('IndependentPick: [["period","month"],["type","income"]]');

  await button(page, 'ChooseMultiple').tap();
  await page.getByRole('checkbox', { name: 'Студия' }).tap();
  await expect(button(page, 'Очистить фильтр')).toBeDisabled();
  await page.getByRole('checkbox', { name: '2-комнатная' }).tap();
  await page.getByRole('checkbox', { name: 'Март' }).tap();
  await button(page, 'Применить').tap();
  await last('ChooseMultiple: ["2-комнатная","Март"]');

  await button(page, 'NumberRange').tap();
  await page.getByRole('textbox', { name: 'От' }).pressSequentially('1500000,5');
  await page.getByRole('textbox', { name: 'До' }).pressSequentially('100');
  await expect(button(page, 'Готово')).toBeDisabled();
  await page.getByRole('textbox', { name: 'До' }).fill('');
  await button(page, 'Готово').tap();
  await last('NumberRange: [1500000.5,null]');

  await button(page, 'Phone').tap();
  await button(page, 'Очистить номер').tap();
  await page.getByRole('textbox').pressSequentially('9031234567');
  await button(page, /Код страны/).tap();
  await button(page, 'Беларусь').tap();
  await button(page, 'Готово').tap();
  await last('Phone: {"code_id":"+375","phone":9031234567}');

  await button(page, 'TimeRange').tap();
  await page.getByRole('textbox', { name: 'Дата' }).first().tap();
  await page.keyboard.type('01022025', { delay: 20 });
  await page.keyboard.type('0930', { delay: 20 });
  await button(page, 'Применить').tap();
  await last('TimeRange: {"start":"2025-02-01T06:30:00.000Z"');

  await button(page, 'TimeRange').tap();
  await button(page, 'Готовые периоды').tap();
  await button(page, 'Все прошедшие').tap();
  await button(page, 'Применить').tap();
  await expect(page.getByRole('alertdialog')).toContainText('Нужно выбрать начальную и конечную дату');
  await button(page, 'OK').tap();
  await button(page, 'Закрыть').tap();
});

test('an edited text keeps its last letters and its markup; an erased one is empty', async ({
  signedPage: page,
}) => {
  await openGallery(page);
  await button(page, 'HtmlEditor').tap();
  const text = page.getByRole('textbox', { name: 'Введите текст' });
  await expect(button(page, 'Изменить')).toBeDisabled();
  await text.tap();
  await page.keyboard.press('Control+End');
  await page.keyboard.type(' и');
  await button(page, 'Отменить').tap();
  await expect(button(page, 'Изменить')).toBeDisabled();
  await button(page, 'Повторить').tap();
  await expect(button(page, 'Изменить')).toBeEnabled();
  await text.focus();
  await page.keyboard.type(' реку');
  await button(page, 'Изменить').tap();
  await expect(answers(page)).toContainText('<strong>квартира</strong> с видом на парк и реку');
  await expect(answers(page)).toContainText(/text-align: center.*54 м<sup>2<\/sup>, <mark>торг<\/mark>/);

  await button(page, 'HtmlEditor').tap();
  await text.press('ControlOrMeta+a');
  await text.press('Backspace');
  await button(page, 'Изменить').tap();
  await expect(answers(page)).toContainText('HtmlEditor: ""');
});
