// The pages that a phone shows in a web view (`'use dom'`), and the messages that the bridge sends to them.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { require as load } from 'tsx/cjs/api';
import { expect } from './journey';

export const FOLDER = 'dist/android/www.bundle';
export const bridge: typeof import('expo/build/dom/injection') = load(
  'expo/src/dom/injection.ts',
  __filename,
);

/** The file name of a page. It is a hash, so the page is found by a word in its script. */
export function fileOf(word: string) {
  const read = (file: string) => readFileSync(join(FOLDER, file), 'utf8');
  const pages = readdirSync(FOLDER).filter((file) => /^\w{32}\.html$/.test(file));
  const found = pages.filter((file) => read(/src="(.+?)"/.exec(read(file))![1]!).includes(word));
  expect(found).toHaveLength(1);
  return found[0]!;
}

export interface Given {
  props: object;
  /** The props that change while the page loads. */
  late: object;
  /** The names of the functions among the props. */
  actions: string[];
}

/** The data that the page has at its start, and the messages after it has reported that it is ready. */
export const messagesOf = (system: 'android' | 'ios', { props, late, actions: names }: Given) => ({
  first: JSON.stringify({ EXPO_DOM_HOST_OS: system, initialProps: { props, names } }),
  next: bridge.getInjectEventScript({ type: '$$props', data: { props: { ...props, ...late }, names } }),
});

export const aText: Given = {
  props: { html: '<p>Новость</p>' },
  late: { html: `<p>${'Офис переезжает. '.repeat(20)}</p><a href="https://example.ru/plan">План</a>` },
  actions: ['onLink'],
};

export const anEditor: Given = {
  props: { html: '', typed: '', placeholder: 'Текст' },
  late: { typed: '<p>Добрый</p>' },
  actions: ['onChange'],
};

/** The tiles come from the given address. */
export const somePrices = (url: string): Given => {
  const [lat, lon] = [55.75, 37.59];
  return {
    props: {
      tilesUrl: `${url}/tiles/{z}/{x}/{y}.svg`,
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
  };
};
