/** Degrees, as the platform sends them: numbers or decimal texts. */
export interface GeoPoint<V = number | string> {
  lat: V;
  lng: V;
}

/** A box on the map. Its upper corner is the north-eastern one. */
export interface TBBox<V = number | string> {
  upperCorner: GeoPoint<V>;
  lowerCorner: GeoPoint<V>;
}

export interface LocationInfo {
  id: number;
  parentId: number | null;
  mainTownId: number | null;
  name: string;
  displayName: string;
  fullName: string;
  lat: number;
  lng: number;
  boundedBy: TBBox;
  center?: GeoPoint | null;
  hasMetro: boolean;
  hasNeighbors: boolean;
  hasHighway: boolean;
  hasDistricts: boolean;
}

/** Names for a city together with its area, and for the whole country. */
export type PseudoLocation = 'moscow_mo' | 'spb_lo' | 'russia';
export type Locality = PseudoLocation | LocationInfo;

export enum REGIONS {
  Russia = 1,
  Moscow = 3,
  MoscowProvince = 7,
  MoscowArea = 9,
  Petersburg = 9144,
  LeningradArea = 9143,
}

export const GeoConstants = {
  Russia: {
    boundedBy: { upperCorner: { lat: 85, lng: 148 }, lowerCorner: { lat: 0, lng: 17 } } as TBBox<number>,
  },
};

const box = <V>([upperLat, upperLng]: [V, V], [lowerLat, lowerLng]: [V, V]): TBBox<V> => ({
  upperCorner: { lat: upperLat, lng: upperLng },
  lowerCorner: { lat: lowerLat, lng: lowerLng },
});

const place = (
  name: string,
  displayName: string,
  rest: Pick<LocationInfo, 'id' | 'lat' | 'lng' | 'boundedBy'> & Partial<LocationInfo>,
): LocationInfo => ({
  parentId: null,
  mainTownId: null,
  name,
  displayName,
  fullName: displayName,
  hasMetro: false,
  hasNeighbors: false,
  hasHighway: false,
  hasDistricts: false,
  ...rest,
});

export const getLocationMoscow = () =>
  place('Москва В', 'Москва В', {
    id: REGIONS.MoscowProvince,
    lat: 55.7557,
    lng: 37.6213,
    boundedBy: box([56.021281, 37.96779], [55.142221, 36.803259]),
    hasMetro: true,
    hasDistricts: true,
  });

const getLocationMoscowArea = () =>
  place('Московская', 'Московская область', {
    id: REGIONS.MoscowArea,
    mainTownId: 1,
    lat: 55.7557,
    lng: 37.6213,
    boundedBy: box(['56.958512', '40.205688'], ['54.255696', '35.148496']),
    hasHighway: true,
  });

export const getLocationRussia = () =>
  place('Россия', 'Россия', {
    id: REGIONS.Russia,
    lat: 61.698653,
    lng: 99.505405,
    boundedBy: GeoConstants.Russia.boundedBy,
  });

const getLocationPetersburg = () =>
  place('Санкт-Петербург', 'Санкт-Петербург', {
    id: 2,
    lat: 59.9385,
    lng: 30.3058,
    boundedBy: box(['60.244837', '30.759691'], ['59.633783', '29.42981']),
    hasMetro: true,
    hasDistricts: true,
  });

const getLocationLeningradArea = () =>
  place('Ленинградская', 'Ленинградская область', {
    id: 4588,
    mainTownId: 2,
    lat: 59.9385,
    lng: 30.3058,
    boundedBy: box(['61.329293', '35.701312'], ['58.417336', '26.440169']),
  });

/** The places of a locality, the city before its area. */
export function tempNormalizeLocation(locality: Locality): LocationInfo[] {
  switch (locality) {
    case 'moscow_mo':
      return [getLocationMoscow(), getLocationMoscowArea()];
    case 'spb_lo':
      return [getLocationPetersburg(), getLocationLeningradArea()];
    case 'russia':
      return [getLocationRussia()];
    default:
      return [locality];
  }
}

export function getRegionId(locality: Locality): number | undefined {
  if (locality === 'moscow_mo') return -1;
  if (locality === 'spb_lo') return -2;
  return typeof locality === 'object' ? locality.parentId || locality.id : undefined;
}

export const coordsNumberToString = ([first, second]: [number, number]): [string, string] => [
  String(first),
  String(second),
];
export const coordsArrayNumberToString = (pairs: [number, number][]) => pairs.map(coordsNumberToString);
export const coordsArrayNumberToString2 = (list: unknown[]) => list.join(',');

export const boundedByFormatYandexBeLocation = ({
  boundedBy: { upperCorner, lowerCorner },
}: LocationInfo) => [
  [upperCorner.lat, upperCorner.lng],
  [lowerCorner.lat, lowerCorner.lng],
];

/** What the geocoder is asked for when a suggestion is chosen. */
export const getGeoDetailQueryStringYamapSuggestion = ({ displayText }: { displayText?: unknown }) =>
  String(displayText);

const toNumbers = ({ lat, lng }: GeoPoint): GeoPoint<number> => ({
  lat: Number.parseFloat(String(lat)),
  lng: Number.parseFloat(String(lng)),
});
const within = (value: number, limit: number) => Math.min(limit, Math.max(-limit, value));

export function convertStringCoordinates(point: GeoPoint): GeoPoint<number> {
  const { lat, lng } = toNumbers(point);
  return { lat: within(lat, 90), lng: within(lng, 180) };
}

export const convertStringBBox = ({ upperCorner, lowerCorner }: TBBox): TBBox<number> => ({
  upperCorner: convertStringCoordinates(upperCorner),
  lowerCorner: convertStringCoordinates(lowerCorner),
});

export const convertStringBBoxToNumber = ({ upperCorner, lowerCorner }: TBBox): TBBox<number> => ({
  upperCorner: toNumbers(upperCorner),
  lowerCorner: toNumbers(lowerCorner),
});

export const getBBoxCenter = ({ upperCorner, lowerCorner }: TBBox<number>): GeoPoint<number> => ({
  lat: (upperCorner.lat + lowerCorner.lat) / 2,
  lng: (upperCorner.lng + lowerCorner.lng) / 2,
});

/** The map's zoom that shows a whole box. */
export const getZoomForBBox = ({ upperCorner, lowerCorner }: TBBox<number>) =>
  6 / Math.hypot(upperCorner.lng - lowerCorner.lng, upperCorner.lat - lowerCorner.lat);

/** Where the map's camera looks. */
const toCamera = ({ lat, lng }: GeoPoint<number>) => ({ lon: lng, lat });

export const getCenterZoomForYamapFromTBBoxAndCenter = ({
  bbox,
  center,
}: {
  bbox: TBBox<number>;
  center: GeoPoint<number>;
}) => ({ center: toCamera(center), zoom: getZoomForBBox(bbox) });

/** A shown map; there is none until it is drawn. */
export interface MapCamera {
  setCenter(center: { lon: number; lat: number }, zoom: number): void;
}
type MaybeMap = MapCamera | null | undefined;

export const setYaMapCenterFromCoordinate = (map: MaybeMap, point: GeoPoint, zoom = 13) =>
  map?.setCenter(toCamera(toNumbers(point)), zoom);

export function setYaMapCenterFromBound(map: MaybeMap, bound: TBBox | null | undefined) {
  if (!bound) return;
  const bbox = convertStringBBoxToNumber(bound);
  map?.setCenter(toCamera(getBBoxCenter(bbox)), getZoomForBBox(bbox));
}
