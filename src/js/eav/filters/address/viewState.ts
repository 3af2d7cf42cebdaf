import type { AddressItem, GeocodedAddress, PlaceItem } from '../store';

type LocationInfo = PlaceItem['locationInfo'];
interface GeoId {
  type: string;
  id: number;
}

/** How the saved settings describe an address filter. The website reads and writes them, too. */
interface AddressViewState {
  boundenBox?: unknown[];
  currentLocation?: unknown;
  currentStorageGeoLocationDB: Record<string, GeoId>;
  currentStorageGeoLocationValue: GeoId[];
  currentStorageRegionsLocationIds: (number | null)[];
  currentStorageRegionsSwitcherLocationIds: number[];
  distanceToMetro: null;
  geometryCollection: unknown[];
  locationName: string;
  tagsSource: { id: number; key: string; text: string; type: string; view: string }[];
}

const RUSSIA = 1;

const nothingChosen: AddressViewState = {
  boundenBox: [
    ['41.18599', '19.484764'],
    ['81.886117', '191.128003'],
  ],
  currentLocation: {
    boundedBy: {
      lowerCorner: { lng: '19.484764', lat: '41.18599' },
      upperCorner: { lng: '191.128003', lat: '81.886117' },
    },
    hasDistricts: null,
    has_highway: null,
    has_metro: null,
    has_road: null,
    has_neighbors: null,
    has_street_required: null,
    lat: '61.698653',
    lng: '99.505405',
    name: 'Россия',
    fullName: 'Россия',
    displayName: 'Россия',
    id: RUSSIA,
    parentId: null,
    center: { lat: '61.698653', lng: '99.505405' },
  },
  currentStorageGeoLocationDB: {},
  currentStorageGeoLocationValue: [],
  currentStorageRegionsLocationIds: [RUSSIA],
  currentStorageRegionsSwitcherLocationIds: [RUSSIA],
  distanceToMetro: null,
  geometryCollection: [],
  locationName: 'Россия',
  tagsSource: [],
};

function cornersOf(place: LocationInfo) {
  const { lowerCorner, upperCorner } = place?.boundedBy ?? {};
  return [lowerCorner, upperCorner].map((corner) => [corner?.lat ?? null, corner?.lng ?? null]);
}

const stateOfCity = ({ id, fullName, locationInfo }: PlaceItem): AddressViewState => ({
  ...nothingChosen,
  boundenBox: cornersOf(locationInfo),
  currentLocation: locationInfo,
  currentStorageGeoLocationDB: { [`location_${id}`]: { type: 'location', id } },
  currentStorageRegionsLocationIds: [id],
  currentStorageRegionsSwitcherLocationIds: [id],
  locationName: fullName,
});

function stateOfStation({ id, fullName, locationInfo }: PlaceItem): AddressViewState {
  const type = 'underground';
  // The key of a city has a separator, the key of a station has none.
  const key = `${type}${id}`;
  return {
    ...nothingChosen,
    boundenBox: undefined,
    currentLocation: locationInfo,
    currentStorageGeoLocationDB: { [key]: { type, id } },
    currentStorageGeoLocationValue: [{ type, id }],
    tagsSource: [{ id, key, text: fullName, type, view: type }],
  };
}

/** The narrowest part of an address, and the narrowest whose place is known. */
export const partsOf = ({ details }: GeocodedAddress) => ({
  last: details.at(-1),
  located: details.findLast(({ locationInfo }) => locationInfo),
});

function stateOfAddress(address: GeocodedAddress): AddressViewState {
  const { last, located } = partsOf(address);
  const geo = last && { type: last.geoType, id: last.id };
  const { kind, text } = address.geoCachedInfo as { kind: string; text: string };
  return {
    ...nothingChosen,
    boundenBox: cornersOf(located?.locationInfo),
    currentLocation: located?.locationInfo,
    currentStorageGeoLocationDB: geo ? { [`${geo.type}_${geo.id}`]: geo } : {},
    currentStorageGeoLocationValue: geo ? [geo] : [],
    currentStorageRegionsLocationIds: [located?.id ?? null],
    locationName: address.text,
    tagsSource: geo ? [{ id: geo.id, key: `${kind}_${geo.id}`, text, type: kind, view: 'default' }] : [],
  };
}

export function viewStateOf(item: AddressItem | undefined, values: unknown): unknown {
  if (!item) return nothingChosen;
  if ('details' in item) return stateOfAddress(item);
  if (item.saved) return item.saved.view_state;
  if (item.type === 'city') return stateOfCity(item);
  return item.type === 'underground' ? stateOfStation(item) : { value: values, inverted: false };
}
