import type { Locator, Page } from '@playwright/test';
import { ACCOUNTS } from '../local-platform/samples/accounts';
import { drag, expect, finger, openStory, press, tap, test } from './journey';

test.use({ environment: 'development', account: ACCOUNTS.find(({ role }) => role === 'Head_company')! });

/** The form of an object with one photo. */
async function openObject(page: Page) {
  await openStory(page, 'PhotoFields');
  const opener = page.getByRole('button', { name: 'Форма объекта' });
  await opener.tap();
  await expect(opener).toBeHidden();
}

const photo = (place: Page | Locator, number: number) =>
  place.getByRole('button', { name: `Фото ${number}`, exact: true }).filter({ visible: true });

/** Holds a thumbnail, drags it sideways and lets it go. */
async function carry(thumbnail: Locator, distance: number) {
  // The editor takes touches only when it has opened.
  await thumbnail.tap({ trial: true });
  const { x, y } = (await thumbnail.boundingBox())!;
  const page = thumbnail.page();
  const touch = await finger(page);
  await touch('touchStart', { x: x + 60, y: y + 60 });
  // The dragged thumbnail is above the others.
  await expect(thumbnail).toHaveCSS('z-index', '1');
  for (let part = 0.1; part <= 1; part += 0.1) {
    await touch('touchMove', { x: x + 60 + distance * part, y: y + 60 });
    await page.waitForTimeout(16);
  }
  await touch('touchEnd');
}

test('photos are picked, uploaded, put in order, turned, kept out of adverts, deleted and saved', async ({
  signedPage: page,
  platform,
}) => {
  await openObject(page);
  await page.getByRole('button', { name: 'Добавить изображение' }).filter({ visible: true }).first().tap();
  for (const number of [3, 1, 2])
    await page.getByRole('checkbox', { name: `Фото ${number}`, exact: true }).tap();
  await expect(page.getByRole('checkbox', { name: 'Фото 3', exact: true })).toHaveText('1');

  // One of the three uploads fails. The photo is marked and does not count, and a press repeats the upload.
  platform.control.answer('POST /api/upload', 500);
  await page.getByRole('button', { name: 'Прикрепить файлы (3)' }).tap();
  await expect(page.getByText('Не удалось загрузить фотографию')).toBeVisible();
  await page.getByRole('button', { name: /повторить загрузку/ }).tap();
  await expect(page.getByRole('button', { name: /повторить загрузку/ })).toHaveCount(0);
  await expect.poll(() => platform.control.statuses('/api/upload', 'POST')).toHaveLength(4);

  // The first new photo comes after the old one. It is moved by one place, rotated and excluded from adverts.
  await photo(page, 2).tap();
  const editor = page.getByRole('dialog', { name: 'Редактор фотографий' });
  await expect(editor.getByText('2/4')).toBeVisible();
  await carry(photo(editor, 2), 124);
  await expect(editor.getByText('3/4')).toBeVisible();
  await editor.getByRole('button', { name: 'Повернуть влево' }).tap();
  await editor.getByRole('button', { name: 'Не выгружать' }).tap();
  await photo(editor, 2).tap();
  await expect(editor.getByText('2/4')).toBeVisible();
  // Deletes the photo that the swipe has brought into view.
  await drag(page, 40, 250, 350, 250);
  await expect(editor.getByText('1/4')).toBeVisible();
  await editor.getByRole('button', { name: 'Удалить' }).tap();
  await expect(editor.getByText('1/3')).toBeVisible();
  await tap(editor.getByRole('button', { name: 'Закрыть' }));
  await press(page, 'Отмена');
  await editor.getByRole('button', { name: 'Готово' }).tap();
  await expect(photo(page, 4)).toHaveCount(0);
  await page.getByRole('button', { name: 'Сохранить' }).tap();
  await expect(page.getByText('Модель обновлена')).toBeVisible();

  const { images } = platform.control.requests('/api/eav/object-realty/9', 'POST').at(-1)!.body as {
    images: unknown[];
  };
  const turned = { rotate: -90, tags: ['not_advertise'] };
  expect(images).toMatchObject([{ sort: 1 }, { sort: 2, options: turned }, { sort: 3 }]);

  await page.reload();
  await openObject(page);
  await expect(photo(page, 3)).toBeVisible();
  await expect(page.getByText('Не выгружать', { exact: true }).filter({ visible: true })).toHaveCount(1);
  // The stored file itself is rotated, so that all users see it like that.
  const isUpright = (number: number) =>
    photo(page, number)
      .locator('img')
      .evaluate((image: HTMLImageElement) =>
        image.complete ? image.naturalHeight > image.naturalWidth : null,
      );
  await expect.poll(() => Promise.all([1, 2, 3].map(isUpright))).toEqual([false, true, false]);
});

test('a document is sent, cancelled and repeated, fetched once, opened after a reload, and gone after sign-out', async ({
  signedPage: page,
  platform,
}) => {
  const document = page.getByRole('button', { name: 'Смета.txt' });
  await openStory(page, 'ObservableFile');
  await page.getByRole('button', { name: 'Прикрепить' }).tap();
  platform.control.hold('POST /api/upload');
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Файлы' }).tap();
  await (await chooser).setFiles({ name: 'Смета.txt', mimeType: 'text/plain', buffer: Buffer.from('Кухня') });
  await expect(page.getByText('10 B • UPLOADING • 100%')).toBeVisible();
  await expect.poll(() => platform.control.requests('/api/upload', 'POST')).toHaveLength(1);
  await page.getByRole('button', { name: 'Отменить' }).tap();
  await page.getByRole('button', { name: 'Повторить загрузку' }).tap();
  await expect(page.getByText('10 B • SUCCESS')).toBeVisible();

  await page.reload();
  await openStory(page, 'ObservableFile');
  await document.tap();
  await expect(page.getByText('10 B • SUCCESS • скачан')).toBeVisible();
  await page.reload();
  await openStory(page, 'ObservableFile');
  const tab = page.waitForEvent('popup');
  await document.tap();
  await expect((await tab).locator('body')).toHaveText('Кухня');
  await (await tab).close();
  expect(platform.control.requests('/api/upload/100', 'GET')).toHaveLength(1);

  for (let screen = 0; screen < 2; screen++) await press(page, 'Назад');
  await page.getByRole('button', { name: 'Выйти из приложения' }).tap();
  await expect(page.getByPlaceholder('Email')).toBeVisible();
  const leftBehind = () =>
    page.evaluate(async () => {
      const opened = indexedDB.open('files');
      await new Promise((resolve) => opened.addEventListener('success', resolve));
      const keys = opened.result.transaction('files').objectStore('files').getAllKeys();
      await new Promise((resolve) => keys.addEventListener('success', resolve));
      return [...keys.result, ...Object.keys(localStorage).filter((key) => key.includes('ATTACHMENT'))];
    });
  await expect.poll(leftBehind).toEqual([]);
});

test("without a photo library the system's own picker opens at once", async ({
  signedPage: page,
  platform,
}) => {
  await page.addInitScript(() => {
    globalThis.photoLibrary = undefined;
  });
  await page.reload();
  await openObject(page);
  const picker = page.waitForEvent('filechooser');
  await press(page, 'Добавить изображение');
  await (await picker).setFiles('src/assets/icon.png');
  await expect(photo(page, 2)).toBeVisible();
  await expect.poll(() => platform.control.statuses('/api/upload', 'POST')).toEqual([200]);
});

test('whoever goes from the last of many photos to the first sees it in large', async ({
  signedPage: page,
}) => {
  await openObject(page);
  await press(page, 'Добавить изображение');
  for (let number = 1; number <= 12; number++)
    await page.getByRole('checkbox', { name: `Фото ${number}`, exact: true }).tap();
  await press(page, 'Прикрепить файлы (12)');
  await photo(page, 13).tap();
  const editor = page.getByRole('dialog', { name: 'Редактор фотографий' });
  await photo(editor, 1).tap();
  await expect(editor.getByText('1/13')).toBeVisible();
  await expect(editor.locator('img').first()).toBeInViewport();
});
