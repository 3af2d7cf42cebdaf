import L from 'leaflet';
import { fitRegion } from './fitRegion';

const view = { width: 390, height: 592 };

/** The region that the map shows with this camera. */
function regionSeen(center: L.LatLngLiteral, zoom: number) {
  const { EPSG3857 } = L.CRS;
  const middle = EPSG3857.latLngToPoint(center, zoom);
  const corner = (x: number, y: number) => EPSG3857.pointToLatLng(middle.add([x / 2, y / 2]), zoom);
  return { bottomLeft: corner(-view.width, view.height), topRight: corner(view.width, -view.height) };
}

test.each([4, 10, 15, 19])('the region just seen at zoom %d leaves the camera where it is', (zoom) => {
  const fitted = fitRegion(regionSeen({ lat: 59.93, lng: 30.31 }, zoom), view);
  expect(fitted).toEqual({ zoom, center: { lat: expect.closeTo(59.93, 6), lon: expect.closeTo(30.31, 6) } });
});

test('under a cover the region moves up by half its height, at the same zoom', () => {
  const middle = { lat: 59.93, lng: 30.31 };
  const { center, zoom } = fitRegion(regionSeen(middle, 10), { ...view, coveredHeight: 280 });
  const yOf = (lat: number) => L.CRS.EPSG3857.latLngToPoint({ ...middle, lat }, 10).y;
  expect([zoom, yOf(center.lat) - yOf(middle.lat)]).toEqual([10, expect.closeTo(140)]);
});

test.each([
  { case: 'a city, by its width', corners: [55.14, 36.8, 56.02, 37.97], zoom: 8 },
  { case: 'a strip, by its height', corners: [55, 37.6, 56, 37.61], zoom: 8 },
  { case: 'up to the pole', corners: [0, 17, 90, 148], zoom: 2 },
  { case: 'a point', corners: [20, 20, 20, 20], zoom: 19 },
] as const)('fits $case', ({ corners: [south, west, north, east], zoom }) => {
  const region = { bottomLeft: { lat: south, lng: west }, topRight: { lat: north, lng: east } };
  expect(fitRegion(region, view).zoom).toBe(zoom);
});
