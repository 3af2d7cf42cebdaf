// The web pages of a phone's bundle, opened in the same way as by its web views.
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Page } from '@playwright/test';
import { drag, expect, test } from './journey';
import { anEditor, aText, bridge, FOLDER, fileOf, type Given, messagesOf, somePrices } from './phonePages';

/** Opens a page with a bridge like `webview-wrapper.tsx` and `DomWebView.kt`. Returns the page's messages. */
async function open(page: Page, word: string, given: Given) {
  const said = { size: {}, calls: {} as Record<string, unknown> };
  const { first, next } = messagesOf('android', given);
  await page.exposeFunction('hear', async (text: string) => {
    const { type, data } = JSON.parse(text);
    if (type === bridge.DOM_READY) await page.evaluate(next);
    if (type === bridge.MATCH_CONTENTS_EVENT) said.size = data;
    if (type === bridge.NATIVE_ACTION) said.calls[data.actionId] = data.args[0];
  });
  await page.addInitScript((json) => {
    const { hear } = window as unknown as { hear(text: string): void };
    Object.assign(window, { ReactNativeWebView: { postMessage: hear, injectedObjectJson: () => json } });
  }, first);
  await page.goto(pathToFileURL(join(FOLDER, fileOf(word))).href);
  await page.evaluate(bridge.getInjectBodySizeObserverScript());
  return said;
}

test('a text is as high as its words, and hands over the address of a pressed link', async ({ page }) => {
  const said = await open(page, 'html-text', aText);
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
      coveredHeight: 0,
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
  const said = await open(page, 'leaflet', somePrices(platform.url));
  const [price, dot] = [
    page.getByRole('button', { name: '12,9' }),
    page.getByRole('button', { name: '8 млн' }),
  ];
  await dot.tap();
  await expect.poll(() => said.calls.onOfferPressed).toBe('east');
  // The page uses a font of the machine.
  expect((await price.boundingBox())!.width).toBeGreaterThan(60);
  expect((await dot.boundingBox())!.width).toBe(12);
});

test('the editor fills its view, and a page that was opened again goes on with the typed text', async ({
  page,
}) => {
  const said = await open(page, 'ProseMirror', anEditor);
  await page.getByText('Добрый').tap();
  await page.keyboard.press('End');
  await page.keyboard.type(' день');
  await expect.poll(() => said.calls).toEqual({ onChange: '<p>Добрый день</p>' });
  const { y, height } = (await page.getByRole('textbox').boundingBox())!;
  expect(y + height).toBe(844);
});
