import type { MapRegion } from './types';

export const ZOOM_LIMITS = [2, 19] as const;

export const withinZoomLimits = (zoom: number) => Math.min(ZOOM_LIMITS[1], Math.max(ZOOM_LIMITS[0], zoom));

/** The side of the whole world at zoom 0. */
const WORLD = 256;
/** The latitude at which the map ends, north and south. */
const LAST_LATITUDE = 85.0511;
/** The region that a view has just shown still fits it after its corners were rounded. */
const LEEWAY = 0.05;

const RADIANS = Math.PI / 180;

/** How far north a latitude is drawn, in sides of the world. */
const northing = (lat: number) =>
  Math.atanh(Math.sin(Math.min(LAST_LATITUDE, Math.max(-LAST_LATITUDE, lat)) * RADIANS)) / (2 * Math.PI);
const latitudeAt = (north: number) => Math.asin(Math.tanh(north * 2 * Math.PI)) / RADIANS;

interface View {
  width: number;
  height: number;
  /** How much is covered from below. The region's middle moves up into the middle of the rest. */
  coveredHeight?: number;
}

/** The closest camera with which a view of this size shows the whole region. */
export function fitRegion({ bottomLeft, topRight }: MapRegion, view: View) {
  const [south, north] = [northing(bottomLeft.lat), northing(topRight.lat)];
  const scale = Math.min(
    view.width / (Math.abs(topRight.lng - bottomLeft.lng) / 360),
    view.height / Math.abs(north - south),
  );
  const zoom = withinZoomLimits(Math.floor(Math.log2(scale / WORLD) + LEEWAY));
  const covered = (view.coveredHeight ?? 0) / (WORLD * 2 ** zoom);
  return {
    center: { lat: latitudeAt((south + north - covered) / 2), lon: (bottomLeft.lng + topRight.lng) / 2 },
    zoom,
  };
}
