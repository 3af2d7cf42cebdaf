/*
 * Checks in a real WebKit what depends on the engine: painted pixels, files kept in IndexedDB, and
 * bundled pages that talk to a native app through a bridge. The tests share no state, since each
 * gets its own session and platform from the fixtures. Elements are found by role and a pattern of
 * their name, and outcomes are polled, because they arrive some time after the action.
 */
import { spawnSync } from 'node:child_process';
import { cpSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { agent, expect } from './journey';
import { anEditor, aText, bridge, FOLDER, fileOf, type Given, messagesOf, somePrices } from './phonePages';
import { test, type WebKitPage } from './webkit';

// The codes of the keys in WebDriver.
const TAB = '\uE004';
const END = '\uE010';

/**
 * `command -v` is built into the shell, hence `shell: true`. With `&&` the status is zero only
 * when both programs are found.
 */
const { status } = spawnSync('command -v WebKitWebDriver && command -v Xvfb', { shell: true });
test.skip(status !== 0, 'They take webkit2gtk-driver and xvfb, which Linux alone has');

async function signIn(page: WebKitPage, url: string) {
  await page.open(url);
  await page.press('textbox', 'Email');
  // One string fills both fields, because the Tab inside it moves the focus from the email to the
  // password.
  await page.type(`${agent.email}${TAB}${agent.password}`);
  await page.press('button', '^Войти');
  await page.see('tab', '^Меню');
}

test('Safari shows the chosen tab, prices on a map and the dots of photos, and hears of a message', async ({
  webkit: page,
  platform,
}) => {
  await signIn(page, platform.url);
  await page.press('tab', '^Задачи');
  // Green is ignored: [0, 120, 255] counts as blue, while white fails because its red is 255.
  const isBlue = ([red, , blue]: number[]) => blue! > 180 && red! < 90;
  const tabs = '[role=tab]:has(img)';
  // Each attempt takes a new screenshot and gives one boolean per tab, so exactly the third of
  // five may be blue.
  await expect
    .poll(async () => (await page.drawn(tabs)).map((points) => points.filter(isBlue).length > 20))
    .toEqual([false, false, true, false, false]);

  await page.press('tab', '^Конференции');
  await page.press('tab', '^С клиентами');
  // The client writes only after the page has sent its device token.
  await expect.poll(() => platform.control.requests('/device-token').length).toBeGreaterThan(0);
  platform.clientWrites(13, 'Можно сегодня в семь?');
  await page.see('button', 'Можно сегодня в семь');

  // In a wide window the map's sheet shows only the upper half of a photo.
  await page.resize(390);
  await page.press('tab', '^Меню');
  await page.press('button', '^Новостройки');
  await page.see('button', '₽$');
  await page.see('img', '^Фото 1 из');
  const isWhite = (point: number[]) => point.every((part) => part > 240);
  const dot = '[aria-label^="Фото 1 из"] > *';
  await expect.poll(async () => (await page.drawn(dot))[0]!.filter(isWhite).length).toBeGreaterThan(8);
});

/**
 * `run` sends this function to the page as text, so it can use nothing from outside its own body.
 */
async function countKeptFiles() {
  const settled = (request: IDBRequest) =>
    new Promise<void>((resolve) => {
      request.onsuccess = () => resolve();
    });
  const opening = indexedDB.open('files');
  await settled(opening);
  const counting = opening.result.transaction('files').objectStore('files').count();
  await settled(counting);
  // A connection left open would hold up a later upgrade or deletion of the database.
  opening.result.close();
  return counting.result;
}

test('a private window of Safari keeps a document, and opens it', async ({ webkit: page, platform }) => {
  await signIn(page, platform.url);
  await page.open(`${platform.url}/deal/11`);
  await page.press('button', '^Файлы');
  const document = '^Список документов';
  await page.press('button', document);
  await expect.poll(() => page.run(countKeptFiles)).toBe(1);
  await page.press('button', document);
  await expect.poll(() => page.countWindows()).toBe(2);
});

/** Opens a page of the phone's bundle with an iPhone's bridge, which exists before the page is loaded. */
async function openPhonePage(page: WebKitPage, folder: string, word: string, given: Given) {
  const { first, next } = messagesOf('ios', given);
  // The page is edited below, so each test page gets a copy and the bundle stays as built.
  cpSync(FOLDER, folder, { recursive: true });
  const file = join(folder, fileOf(word));
  const script = `window.said = {};
    window.ReactNativeWebView = {
      injectedObjectJson: () => ${JSON.stringify(first)},
      postMessage(text) {
        const { type, data } = JSON.parse(text);
        if (type === '${bridge.DOM_READY}') setTimeout(() => { ${next} });
        if (type === '${bridge.NATIVE_ACTION}') said[data.actionId] = data.args[0];
      },
    };`;
  // The script goes first in the head, ahead of the page's own. A replacer function keeps any `$`
  // in it from being read as a replacement pattern.
  const html = readFileSync(file, 'utf8').replace('<head>', () => `<head><script>${script}</script>`);
  writeFileSync(file, html);
  await page.open(pathToFileURL(file).href);
  return () => page.run(() => (window as unknown as { said: Record<string, unknown> }).said);
}

test("an iPhone's web views draw a text, a map and the editor", async ({ webkit: page, platform }, info) => {
  const text = await openPhonePage(page, info.outputPath('text'), 'html-text', aText);
  await page.press('link', '^План');
  await expect.poll(text).toEqual({ onLink: 'https://example.ru/plan' });

  const map = await openPhonePage(page, info.outputPath('map'), 'leaflet', somePrices(platform.url));
  await page.press('button', '^8 млн');
  await expect.poll(map).toMatchObject({ onOfferPressed: 'east' });

  const editor = await openPhonePage(page, info.outputPath('editor'), 'ProseMirror', anEditor);
  await page.press('textbox', '');
  // The press leaves the caret where it lands, so End moves it behind the text before the word is
  // added.
  await page.type(`${END} день`);
  await expect.poll(editor).toEqual({ onChange: '<p>Добрый день</p>' });
});
