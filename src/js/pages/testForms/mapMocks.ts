import type { Offer } from '@/eav/clusters';

interface Point {
  lat: number;
  lng: number;
}

const box = (lowerCorner: Point, upperCorner: Point) => ({ lowerCorner, upperCorner });
type Box = ReturnType<typeof box>;

const region = box({ lat: 55.1, lng: 37 }, { lat: 56.1, lng: 38.2 });
const centre = box({ lat: 55.72, lng: 37.55 }, { lat: 55.79, lng: 37.68 });

/** Points that are spread evenly over a box. They are always the same. */
const scatter = (count: number, { lowerCorner: from, upperCorner: to }: Box): Point[] =>
  Array.from({ length: count }, (_, index) => ({
    lat: from.lat + (to.lat - from.lat) * ((0.5 + index * 0.7548776662) % 1),
    lng: from.lng + (to.lng - from.lng) * ((0.5 + index * 0.569840291) % 1),
  }));

/** The Web Mercator tile of zoom 12 that contains a point. */
function tileOf({ lat, lng }: Point) {
  const x = (lng + 180) / 360;
  const y = (1 - Math.asinh(Math.tan((lat * Math.PI) / 180)) / Math.PI) / 2;
  return `12/${Math.floor(x * 2 ** 12)}/${Math.floor(y * 2 ** 12)}`;
}

/** One cluster for each of 190 tiles. The largest come first. */
export const mockMapClusters = [...new Map(scatter(400, region).map((point) => [tileOf(point), point]))]
  .slice(0, 190)
  .map(([key, point], index) => ({ ...point, key, count: Math.round(2125 ** (1 - index / 189)) }));

/** A list with each amount repeated the given number of times. */
const repeated = (...runs: [amount: number, times: number][]) =>
  runs.flatMap(([amount, times]) => Array<number>(times).fill(amount));

const offersAtPoint = repeated([30, 1], [4, 7], [3, 63], [1, 79]);

const offers: (Offer & { property_type: number })[] = scatter(offersAtPoint.length, centre)
  .flatMap((point, index) => Array<Point>(offersAtPoint[index]!).fill(point))
  .map((point, index) => ({
    ...point,
    id: 1000 + index,
    price: 7_000_000 + ((index * 37) % 200) * 150_000,
    property_type: 1,
  }));

/** A search's reply that lists offers. */
export const mockObjectRealtyOffersData = {
  data: { bbox: centre, dataType: 'offersIds', itemsCount: offers.length, offers },
  debug: {},
};

const offersInCluster = repeated([3, 9], [2, 96]);

/** A search's reply that lists clusters. */
export const MockObjectRealtyClusters = {
  data: {
    bbox: region,
    dataType: 'offersClusters',
    offersCount: offersInCluster.reduce((sum, count) => sum + count),
    clusters: scatter(offersInCluster.length, region).map((point, index) => ({
      ...point,
      count: offersInCluster[index]!,
    })),
  },
  debug: {},
};
