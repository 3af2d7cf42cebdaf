import { joinOffers } from '@/eav/clusters/offers';
import { MockObjectRealtyClusters, mockMapClusters, mockObjectRealtyOffersData } from './mapMocks';

test('the mocks are as crowded as the replies that they stand for', () => {
  const counts = mockMapClusters.map(({ count }) => count);
  expect([new Set(mockMapClusters.map(({ key }) => key)).size, counts[0], counts.at(-1)]).toEqual([
    190, 2125, 1,
  ]);
  const { offers } = mockObjectRealtyOffersData.data;
  const points = joinOffers(offers).map(({ count }) => count);
  expect([offers.length, points.length, Math.max(...points)]).toEqual([326, 150, 30]);
  expect(MockObjectRealtyClusters.data.offersCount).toBe(219);
});
