import { ownIcon } from '@/base/icons';
import type { MapMarker } from '@/platform/map';
import { ColorTheme } from '@/theme';
import type { GeoPoint } from '@/utils/geo';

const { d } = ownIcon('LocationFilled');
const silhouette = d.slice(0, d.indexOf('Z') + 1);

const shapes: MapMarker['shapes'] = [
  { d: silhouette, fill: ColorTheme.WHITE, stroke: ColorTheme.WHITE },
  { d, fill: ColorTheme.BLUE_600P },
];

export const pinAt = (point: GeoPoint<number>): MapMarker => ({
  key: 'pin',
  point,
  size: 40,
  anchor: [0.5, 0.5],
  shapes,
});
