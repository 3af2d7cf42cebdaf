/** @jest-environment node */
import type { CameraEvent } from '@/platform/map';
import type { NetworkService } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import type { TBBox } from '@/utils/geo';
import { ClusterSearch } from './ClusterSearch';
import { MapListFilterStore } from './MapListFilterStore';

const FITTING_ZOOM = 9;
const box = (lat: number) => ({ lowerCorner: { lat, lng: 37 }, upperCorner: { lat: lat + 1, lng: 38 } });
const offer = (id: number) => ({ id, lat: id, lng: 37, price: { value: '100' } });
const pass = (time = 0) => jest.advanceTimersByTimeAsync(time);

class RealtyStore extends MapListFilterStore {}

/** A page whose map records what it is asked to do, and a platform that answers when the test says so. */
function open(initialBound?: TBBox) {
  const steps: string[] = [];
  const asked: { body: object; resolve(reply: unknown): void; reject(failure: unknown): void }[] = [];
  const fetch = ({ body }: { body: object }) =>
    new Promise((resolve, reject) => {
      steps.push('clusters');
      asked.push({ body, resolve, reject });
    });
  const page = {
    alias: 'object-realty',
    filterStore: new RealtyStore({ blocks: [], extraFields: [], chipsFields: [], initialBound }),
    onNewBBox: () => void steps.push('list'),
    onUncovered: () => void steps.push('both'),
  };
  const search = new ClusterSearch(() => page, { fetch } as unknown as NetworkService);
  const map = {
    addClusters: jest.fn(),
    addOffers: jest.fn(),
    clear: jest.fn(() => void steps.push('clear')),
  };
  search.mapRef.current = {
    ...map,
    setCenter() {},
    getVisibleRegion: (answer) => void setTimeout(answer, 0, { zoom: FITTING_ZOOM }),
  };
  return {
    ...{ steps, asked, page, map, search },
    run(first: boolean) {
      search.fetchNewClusters(page.filterStore, first);
      return pass();
    },
    move(lat: number, camera: Partial<CameraEvent['nativeEvent']['cameraPosition']> = {}) {
      const { lowerCorner: bottomLeft, upperCorner: topRight } = box(lat);
      const cameraPosition = {
        point: bottomLeft,
        zoom: 12.5,
        reason: 'GESTURES' as const,
        finished: true,
        ...camera,
      };
      search.onCameraPositionChange({ nativeEvent: { cameraPosition, region: { bottomLeft, topRight } } });
    },
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  { bound: undefined, sent: { zoom: 15, bbox: undefined } },
  { bound: box(55), sent: { zoom: FITTING_ZOOM, bbox: '55,37,56,38' } },
])('the first search leaves the list alone, and asks with zoom $sent.zoom', async ({ bound, sent }) => {
  const { move, run, steps, asked } = open(bound);
  move(10);
  await run(true);
  await pass(1000);
  expect(steps).toEqual(['clear', 'clusters']);
  expect(asked[0]!.body).toEqual({ type_search: 'cluster', filter_values: { filters: [] }, ...sent });
});

test('gestures search once, after the last has ended, without the chosen marker', async () => {
  const { move, run, steps, asked, page } = open(box(55));
  await run(true);
  steps.length = 0;
  page.filterStore.setSelectedIds([7]);
  move(40, { reason: 'APPLICATION' });
  await pass(1000);
  move(41);
  await pass(200);
  move(42, { finished: false });
  await pass(1000);
  expect([steps, page.filterStore.initialBBox]).toEqual([[], '42,37,43,38']);

  move(43);
  await pass(1000);
  expect(steps).toEqual(['clear', 'list', 'clusters']);
  expect(asked[1]!.body).toMatchObject({ zoom: '13', bbox: '43,37,44,38', filter_values: { filters: [] } });
});

test('once more can be seen, it is searched once, and what is there stays', async () => {
  const { move, run, steps, page } = open(box(55));
  await run(true);
  steps.length = 0;
  page.filterStore.setSelectedIds([7]);
  for (const _ of ['lowered', 'lowered again']) {
    move(54, { reason: 'UNCOVERED' });
    await pass(1000);
  }
  expect([steps, page.filterStore.selectedIds]).toEqual([['both'], [7]]);
});

test('a chip sends the zoom of the box that is searched', async () => {
  const { move, run, asked, page } = open(box(55));
  await run(true);
  move(43);
  await pass(1000);
  page.filterStore = page.filterStore.getClone();
  expect(page.filterStore).toBeInstanceOf(RealtyStore);
  await run(false);
  expect(asked.at(-1)!.body).toMatchObject({ zoom: '13' });

  page.filterStore.setInitialBound(box(59));
  await run(false);
  expect(asked.at(-1)!.body).toMatchObject({ zoom: FITTING_ZOOM, bbox: '59,37,60,38' });
});

test('only the newest search is drawn or told of, and clusters go before offers', async () => {
  const told = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
  const { run, asked, map } = open(box(55));
  for (const first of [true, false, false]) await run(first);
  asked[2]!.resolve({ data: { offers: [offer(2)] } });
  asked[0]!.resolve({ data: { offers: [offer(1)] } });
  asked[1]!.reject(new Error('Нет связи'));
  await run(false);
  expect([map.addOffers.mock.calls, told.mock.calls]).toEqual([[], []]);

  asked[3]!.resolve({ data: { offers: [offer(3), { id: 4, lat: null }] } });
  await pass();
  await run(false);
  const clusters = [{ lat: 55, lng: 37, count: 40 }];
  asked[4]!.resolve({ data: { clusters, offers: [offer(5)] } });
  await pass();
  expect(map.addOffers.mock.calls).toMatchObject([[[{ offerIds: [3] }]]]);
  expect(map.addClusters.mock.calls).toEqual([[clusters]]);

  await run(false);
  asked[5]!.reject({ message: 'Нет связи' });
  await pass();
  expect(told.mock.calls).toEqual([[{ text: 'Нет связи', type: 'error' }]]);
});

describe('markers that are brought up to date', () => {
  async function withChosen() {
    const { run, asked, map, page, search, steps } = open(box(55));
    await run(true);
    asked[0]!.resolve({ data: { offers: [offer(1), offer(2)] } });
    await pass();
    page.filterStore.setSelectedIds([2]);
    steps.length = 0;
    search.update();
    await pass();
    expect(steps).toEqual(['clusters']);
    expect(asked[1]!.body).toMatchObject({ filter_values: { filters: [] } });
    return { map, page, steps, answer: asked[1]! };
  }

  test.each([
    { found: [2, 3], after: ['clear'], drawn: '2', chosen: [2] },
    // The list has shown the records of a marker that no longer exists.
    { found: [1], after: ['clear', 'list'], drawn: undefined, chosen: [] },
  ])('give way to $found, of which $chosen is chosen', async ({ found, after, drawn, chosen }) => {
    const { answer, map, page, steps } = await withChosen();
    answer.resolve({ data: { offers: found.map(offer) } });
    await pass();
    expect(steps).toEqual(['clusters', ...after]);
    expect([map.clear.mock.lastCall, page.filterStore.selectedIds]).toEqual([[drawn], chosen]);
  });

  test('stay when no new ones come', async () => {
    const told = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();
    const { answer, page, steps } = await withChosen();
    answer.reject({ message: 'Нет связи' });
    await pass();
    expect([steps, page.filterStore.selectedIds]).toEqual([['clusters'], [2]]);
    expect(told).toHaveBeenCalled();
  });
});

test('a page that is left after a drag searches no more', async () => {
  const { move, run, asked, search } = open(box(55));
  await run(true);
  move(43);
  search.stop();
  await pass(1000);
  expect(asked).toHaveLength(1);
});

test('the list lets the markers go first, but does not wait for ones that never come', async () => {
  const { run, search } = open(box(55));
  await run(true);
  const shown = jest.fn();
  void search.markersFirst().then(shown);
  await pass(400);
  expect(shown).not.toHaveBeenCalled();
  await pass(100);
  expect(shown).toHaveBeenCalled();
});
