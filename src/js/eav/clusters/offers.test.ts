/** @jest-environment node */
import { joinOffers, type Offer, offerMarker } from './offers';

const at = (id: number, price: Offer['price'], lat = 55.75): Offer => ({ id, lat, lng: 37.6, price });

test('only offers on exactly the same point share a marker', () => {
  const offers = [at(1347, { value: '9000000.00' }), at(5, 100, 55.750001), at(1372, { value: 2_290_000 })];
  expect(joinOffers(offers)).toMatchObject([
    { key: '1347&1372', sumOfIds: 2719, minPrice: 2_290_000, count: 2 },
    { key: '5', minPrice: 100, count: 1, lat: 55.750001 },
  ]);
  expect(offerMarker(joinOffers(offers)[0]!).offerIds).toEqual([1347, 1372]);
});

test.each([
  [[999], '999 ₽'],
  [[950_000], '950 000 ₽'],
  [[999_999.5], '1 млн ₽'],
  [[2_299_999], '2,29 млн ₽'],
  [[3e6, 2_290_000, 4e6], '3 от 2,29 млн ₽'],
  [[12_500_000], '12,5 млн ₽'],
  [[10_050_000], '10,05 млн ₽'],
  [[123_956_789], '123 млн ₽'],
  [[1_050_000_000], '1,05 млрд ₽'],
  [[1_234_500_000_000], '1234 млрд ₽'],
  [[null], 'Без цены'],
  [['договорная', 1500], '2 от 1 500 ₽'],
])('the marker of %j reads %s', (prices, title) => {
  const [group] = joinOffers(prices.map((value, id) => at(id, { value })));
  expect(offerMarker(group!).title).toBe(title);
});
