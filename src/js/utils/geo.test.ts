/** @jest-environment node */
import {
  convertStringCoordinates,
  getRegionId,
  getZoomForBBox,
  type LocationInfo,
  setYaMapCenterFromBound,
  setYaMapCenterFromCoordinate,
  tempNormalizeLocation,
} from './geo';

const region = (fields: Partial<LocationInfo>) => fields as LocationInfo;

test('a locality stands for its city and then its area', () => {
  const names = (locality: Parameters<typeof tempNormalizeLocation>[0]) =>
    tempNormalizeLocation(locality).map(({ displayName }) => displayName);
  expect(names('moscow_mo')).toEqual(['Москва В', 'Московская область']);
  expect(names('spb_lo')).toEqual(['Санкт-Петербург', 'Ленинградская область']);
  expect(names(region({ displayName: 'Казань' }))).toEqual(['Казань']);
});

test.each([
  { locality: 'moscow_mo' as const, id: -1 },
  { locality: 'spb_lo' as const, id: -2 },
  { locality: 'russia' as const, id: undefined },
  { locality: region({ id: 9, parentId: 5 }), id: 5 },
  { locality: region({ id: 9, parentId: 0 }), id: 9 },
])('$locality has the region $id', ({ locality, id }) => {
  expect(getRegionId(locality)).toBe(id);
});

test('coordinates become numbers on the globe', () => {
  expect(convertStringCoordinates({ lat: '95.5', lng: '-200' })).toEqual({ lat: 90, lng: -180 });
  expect(convertStringCoordinates({ lat: '55.75', lng: 'нет' })).toEqual({ lat: 55.75, lng: Number.NaN });
});

test('the camera shows a point or a whole box, once there is a map', () => {
  const setCenter = jest.fn();
  const box = { upperCorner: { lat: '4', lng: '3' }, lowerCorner: { lat: 0, lng: 0 } };
  setYaMapCenterFromCoordinate({ setCenter }, { lat: '55.7', lng: '37.6' });
  setYaMapCenterFromBound({ setCenter }, box);
  setYaMapCenterFromBound({ setCenter }, null);
  setYaMapCenterFromBound(undefined, box);
  expect(setCenter.mock.calls).toEqual([
    [{ lat: 55.7, lon: 37.6 }, 13],
    [{ lat: 2, lon: 1.5 }, 1.2],
  ]);
  expect(getZoomForBBox({ upperCorner: { lat: 1, lng: 0 }, lowerCorner: { lat: 0, lng: 0 } })).toBe(6);
});
