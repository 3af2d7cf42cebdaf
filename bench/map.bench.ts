/*
 * Measures a map with 300 markers: the frames while it is dragged, and the time from a search's
 * answer to the markers. `openMap` answers the cluster searches itself with objects placed inside
 * the requested area, so each drag brings a full set wherever the map ends up. For the second
 * measurement the page's `fetch` is wrapped before the drag.
 */
import type { Page } from '@playwright/test';
import { flick } from '../test/journey';
import { type Bench, frameTimes, type Measurement } from './measure';

const MARKERS = 300;
const DRAGS = 8;

/** Made-up objects, spread over the map's visible part. The samples are too few. */
function offersIn(bbox: string) {
  const [south = 0, west = 0, north = 0, east = 0] = bbox.split(',').map(Number);
  // The latitude rises evenly with the id, while the longitude jumps by 0.618 of the width and
  // wraps: ids 1, 2 and 3 land at 0.618, 0.236 and 0.854. This spreads the markers without putting
  // them on one line.
  return Array.from({ length: MARKERS }, (_, id) => ({
    id,
    lat: south + (north - south) * (id / MARKERS),
    lng: west + (east - west) * ((id * 0.618) % 1),
    price: { value: 5_000_000 + id * 70_000 },
  }));
}

const markersShown = (page: Page) => page.locator('.map-offer').last().waitFor();

async function openMap(open: Bench['open']) {
  const opened = await open({ signedIn: true });
  const { page } = opened;
  await page.route('**/object-realty/search', (route) => {
    const { type_search, bbox } = route.request().postDataJSON();
    // Other kinds of search go on to the platform unchanged.
    if (type_search !== 'cluster') return route.fallback();
    return route.fulfill({ json: { data: { offers: offersIn(bbox) } } });
  });
  await page.getByRole('tab', { name: 'Меню' }).tap();
  await page.getByRole('button', { name: 'Объекты', exact: true }).tap();
  await markersShown(page);
  await page.waitForTimeout(3000);
  return opened;
}

/** The time from the next reply to the map's search until the map shows its markers. */
const timeToMarkers = (page: Page) =>
  page.evaluateHandle(() => {
    // `fetch` is bound to the window because it is called as a method of `watch`, and browsers
    // reject it with a foreign `this`.
    const watch = {
      ask: window.fetch.bind(window),
      time: Promise.withResolvers<number>(),
      look(answered: number) {
        const isDrawn = document.querySelector('.map-offer');
        requestAnimationFrame(() =>
          isDrawn ? watch.time.resolve(performance.now() - answered) : watch.look(answered),
        );
      },
    };
    window.fetch = async (url, init) => {
      const reply = await watch.ask(url, init);
      // The clock starts when the reply's headers have arrived, before the app reads the body. A
      // request without a body becomes the text "undefined" and does not match.
      if (String(init?.body).includes('"cluster"')) watch.look(performance.now());
      return reply;
    };
    // The object is returned, not its promise. A returned promise would be awaited here, before
    // the drag that has to settle it.
    return watch.time;
  });

const measurements: Measurement[] = [
  {
    name: `A map with ${MARKERS} markers dragged: frames over 33 ms`,
    unit: '%',
    goal: 5,
    runs: 3,
    async take({ open }) {
      const { page, close } = await openMap(open);
      const times: number[] = [];
      for (let one = 0; one < DRAGS; one++) {
        // Even drags go left and odd ones right over the same 140 pixels, so the map stays around
        // its starting place.
        const [from, to] = one % 2 ? [120, 260] : [260, 120];
        // Only the gesture itself is counted. The search and the new markers come after the frames
        // have been collected.
        times.push(...(await frameTimes(page, () => flick(page, from, 250, to, 260))));
        // The search after a drag must end before the next drag begins.
        await page.waitForResponse((reply) => Boolean(reply.request().postData()?.includes('"cluster"')));
        await markersShown(page);
        await page.waitForTimeout(1500);
      }
      await close();
      return (100 * times.filter((time) => time > 33.4).length) / times.length;
    },
  },
  {
    name: `From the answer to a drag to ${MARKERS} new markers`,
    unit: 'ms',
    goal: 500,
    async take({ open }) {
      const { page, close } = await openMap(open);
      const watched = await timeToMarkers(page);
      await flick(page, 260, 250, 120, 260);
      // The promise is awaited inside the page, which passes only the finished number back.
      const time = await watched.evaluate(({ promise }) => promise);
      await close();
      return time;
    },
  },
];

export default measurements;
