// What a phone draws by a web view (`'use dom'`): the pages of its bundle, opened as the web view opens them.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Page } from '@playwright/test';
import { require as load } from 'tsx/cjs/api';
import { drag, expect, test } from './journey';

const FOLDER = 'dist/android/www.bundle';
const bridge: typeof import('expo/build/dom/injection') = load('expo/src/dom/injection.ts', __filename);

/** A page is found by a word of its script: the names come from the content. */
function addressOf(word: string) {
  const read = (file: string) => readFileSync(join(FOLDER, file), 'utf8');
  const pages = readdirSync(FOLDER).filter((file) => file.endsWith('.html'));
  const found = pages.filter((file) => read(/src="(.+?)"/.exec(read(file))![1]!).includes(word));
  expect(found).toHaveLength(1);
  return pathToFileURL(join(FOLDER, found[0]!)).href;
}

interface Given {
  props: object;
  /** The props that change while the page loads. */
  late: object;
  /** The names of the functions among the props. */
  actions: string[];
}

/** The phone's half of the bridge, after `webview-wrapper.tsx` and `DomWebView.kt`. Returns what the page says. */
async function open(page: Page, word: string, { props, late, actions }: Given) {
  const said = { size: {}, calls: {} as Record<string, unknown> };
  const first = { EXPO_DOM_HOST_OS: 'android', initialProps: { props, names: actions } };
  const next = { type: '$$props', data: { props: { ...props, ...late }, names: actions } };
  await page.exposeFunction('hear', async (text: string) => {
    const { type, data } = JSON.parse(text);
    if (type === bridge.DOM_READY) await page.evaluate(bridge.getInjectEventScript(next));
    if (type === bridge.MATCH_CONTENTS_EVENT) said.size = data;
    if (type === bridge.NATIVE_ACTION) said.calls[data.actionId] = data.args[0];
  });
  await page.addInitScript((json) => {
    const { hear } = window as unknown as { hear(text: string): void };
    Object.assign(window, { ReactNativeWebView: { postMessage: hear, injectedObjectJson: () => json } });
  }, JSON.stringify(first));
  await page.goto(addressOf(word));
  await page.evaluate(bridge.getInjectBodySizeObserverScript());
  return said;
}

test('a text is as high as its words, and hands over the address of a pressed link', async ({ page }) => {
  const said = await open(page, 'html-text', {
    props: { html: '<p>Новость</p>' },
    late: { html: `<p>${'Офис переезжает. '.repeat(20)}</p><a href="https://example.ru/plan">План</a>` },
    actions: ['onLink'],
  });
  await page.getByText('План').tap();
  await expect.poll(() => said.calls).toEqual({ onLink: 'https://example.ru/plan' });
  const { width, height } = (await page.locator('.html-text').boundingBox())!;
  expect(height).toBeGreaterThan(200);
  expect(said.size).toEqual({ width, height });
});

test('a map goes to the place that it is told while it loads, and says what it shows', async ({
  page,
  platform,
}) => {
  const place = { lat: 55.75, lng: 37.59 };
  const marker = {
    key: 'pin',
    point: place,
    size: 40,
    anchor: [0.5, 0.5],
    shapes: [{ d: 'M0 0h24v24z', fill: 'red' }],
  };
  const said = await open(page, 'leaflet', {
    props: {
      tilesUrl: `${platform.url}/tiles/{z}/{x}/{y}.svg`,
      camera: { lat: 61.7, lon: 99.5, zoom: 3, order: 0 },
      zoomLimits: [2, 19],
      markers: [],
      isAimed: false,
    },
    late: { camera: { lat: place.lat, lon: place.lng, zoom: 17, order: 1 }, markers: [marker] },
    actions: ['onCameraMoved', 'onOfferPressed'],
  });
  const shown = () => said.calls.onCameraMoved;
  await expect.poll(shown).toMatchObject({ zoom: 17, byGesture: false });
  await expect(page.locator('.leaflet-tile-loaded').first()).toBeInViewport();
  const pin = (await page.locator('.leaflet-marker-icon').boundingBox())!;
  expect([pin.x + pin.width / 2, pin.y + pin.height / 2]).toEqual([195, 422]);

  const before = shown();
  await page.setViewportSize({ width: 320, height: 600 });
  await expect.poll(shown).not.toEqual(before);
  await drag(page, 100, 300, 200, 300);
  await expect.poll(shown).toMatchObject({ zoom: 17, byGesture: true });
});

test('a price that would cover another is a dot, which can be pressed', async ({ page, platform }) => {
  const [lat, lon] = [55.75, 37.59];
  const said = await open(page, 'leaflet', {
    props: {
      tilesUrl: `${platform.url}/tiles/{z}/{x}/{y}.svg`,
      camera: { lat, lon, zoom: 17, order: 0 },
      zoomLimits: [2, 19],
      markers: [],
      isAimed: false,
      coveredHeight: 0,
      pins: { clusters: [], offers: [], order: 0 },
    },
    late: {
      pins: {
        clusters: [],
        offers: [
          { key: 'west', lat, lng: lon, title: '12,9 млн ₽' },
          { key: 'east', lat, lng: lon + 0.0003, title: '8 млн ₽' },
        ],
        order: 1,
      },
    },
    actions: ['onCameraMoved', 'onOfferPressed'],
  });
  const [price, dot] = [
    page.getByRole('button', { name: '12,9' }),
    page.getByRole('button', { name: '8 млн' }),
  ];
  await dot.tap();
  await expect.poll(() => said.calls.onOfferPressed).toBe('east');
  // The page takes the font of its machine.
  expect((await price.boundingBox())!.width).toBeGreaterThan(60);
  expect((await dot.boundingBox())!.width).toBe(12);
});

test('the editor fills its view, and a page that was opened again goes on with the typed text', async ({
  page,
}) => {
  const said = await open(page, 'ProseMirror', {
    props: { html: '', typed: '', placeholder: 'Текст' },
    late: { typed: '<p>Добрый</p>' },
    actions: ['onChange'],
  });
  await page.getByText('Добрый').tap();
  await page.keyboard.press('End');
  await page.keyboard.type(' день');
  await expect.poll(() => said.calls).toEqual({ onChange: '<p>Добрый день</p>' });
  const { y, height } = (await page.getByRole('textbox').boundingBox())!;
  expect(y + height).toBe(844);
});
