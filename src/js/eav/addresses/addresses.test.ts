/** @jest-environment node */
import { deviceLocation } from '@/platform/location';
import type { PermissionState } from '@/platform/permissions';
import { AddressSuggestions } from '@/platform/suggestions';
import { DialogService } from '@/services/dialogs';
import { NetworkService } from '@/services/network';
import { signedInPlatform } from '../../../../test/unit/platform';
import { UserLocationService, YandexGeoSuggestNetworkLayer } from '.';
import { requestFilterLocation, requestGeoDetail } from './requests';

describe('suggestions', () => {
  const found = (...texts: string[]) => texts.map((displayText) => ({ displayText }));

  test('a text asked before is answered from memory, for whoever asks, and asked again', async () => {
    const source = jest.spyOn(AddressSuggestions.prototype, 'suggest');
    const few = new YandexGeoSuggestNetworkLayer({ limit: 1 });
    const many = new YandexGeoSuggestNetworkLayer();

    source.mockResolvedValueOnce(found('Арбат, 1', 'Арбат, 2'));
    await expect(few.search('арбат')).resolves.toEqual(found('Арбат, 1'));
    source.mockResolvedValueOnce(found('Арбат, 3', 'Арбат, 4'));
    await expect(many.search('арбат')).resolves.toEqual(found('Арбат, 1'));
    source.mockRejectedValueOnce(new Error('offline'));
    await expect(few.search('арбат')).resolves.toEqual(found('Арбат, 3', 'Арбат, 4'));
    source.mockRejectedValueOnce(new Error('offline'));
    await expect(few.search('Арбат')).rejects.toThrow('offline');
    expect(few.loading).toBe(false);
    source.mockRestore();
  });

  test('the search goes on until its newest text is answered', async () => {
    const source = jest.spyOn(AddressSuggestions.prototype, 'suggest');
    const layer = new YandexGeoSuggestNetworkLayer();
    source.mockResolvedValueOnce([]).mockReturnValueOnce(new Promise(() => {}));
    const older = layer.search('лен');
    void layer.search('ленина');
    await older;
    expect(layer.loading).toBe(true);
    source.mockRestore();
  });

  test('the platform’s own suggestions can all be found again as addresses', async () => {
    await signedInPlatform();
    const { fetch } = new NetworkService();
    const suggestions = await new YandexGeoSuggestNetworkLayer({ limit: 15 }).search('невский 20');
    expect(suggestions.length).toBeGreaterThan(0);
    for (const { displayText } of suggestions) {
      const { data } = await requestGeoDetail(fetch, { query: displayText });
      expect(data.text).toBe(displayText);
    }
  });
});

test('a list is filtered by the place that an address means', async () => {
  const platform = await signedInPlatform();
  const find = (query: string) =>
    requestFilterLocation(new NetworkService().fetch, new NetworkService().fetch, query);
  const place = await find('Москва, Тверская улица, 12');
  expect(place.details.map(({ geoType }) => geoType)).toEqual(['city', 'street', 'house']);
  expect(place.geoCachedInfo).toMatchObject({ kind: 'house', text: place.text });
  expect([Number(place.geo.lat), Number(place.geo.lng)]).toEqual(
    [...place.geoCachedInfo.coordinates].reverse(),
  );

  await expect(find('нигде')).rejects.toBeUndefined();
  expect(platform.control.requests('/api/geo-suggest/geocode-for-search')).toHaveLength(1);
});

test.each<[PermissionState, { dialog: number; found: boolean }]>([
  ['granted', { dialog: 0, found: true }],
  ['denied', { dialog: 1, found: false }],
  ['blocked', { dialog: 1, found: false }],
  ['unavailable', { dialog: 0, found: false }],
])('the device’s position when its permission is %s', async (state, expected) => {
  const dialog = jest.spyOn(DialogService, 'showStandardDialog').mockReset();
  jest.spyOn(deviceLocation, 'requestPermission').mockResolvedValue(state);
  jest.spyOn(deviceLocation, 'getPosition').mockResolvedValue({ lat: 55, lng: 37 });
  const answer = UserLocationService.getLocation();
  if (expected.found) await expect(answer).resolves.toEqual({ point: { lat: 55, lng: 37 } });
  else await expect(answer).rejects.toBeUndefined();
  expect(dialog).toHaveBeenCalledTimes(expected.dialog);
});
