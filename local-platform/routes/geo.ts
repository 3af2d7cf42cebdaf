import { jsonBody, routes } from '../engine/api';
import { invalid, Refusal } from '../engine/refusal';
import { CITIES } from '../geo/cities';
import {
  findPlaces,
  locationInfo,
  type Place,
  placeAt,
  placeById,
  STATIONS,
  stationsNear,
} from '../geo/places';
import { finder } from '../words';

/** The parts of an address from the widest to the narrowest. The city's part contains its position. */
const details = (place: Place) => {
  const street = place.street && place.type !== 'street' ? placeById(place.street) : null;
  return [
    ...(place.city ? [{ id: place.city.id, geoType: 'city', locationInfo: locationInfo(place.city) }] : []),
    ...(street ? [{ id: street.id, geoType: 'street' }] : []),
    ...(place.type === 'city' ? [] : [{ id: place.id, geoType: place.type }]),
  ];
};

export default routes((api) => {
  api.get('/geo-suggest/get-result-by-geocode', (c) => {
    const query = c.req.query('query') ?? '';
    const point = /^(-?[\d.]+),(-?[\d.]+)$/.exec(query);
    const place = point ? placeAt(Number(point[1]), Number(point[2])) : findPlaces(query, 1)[0];
    if (!place) throw new Refusal(404);
    const underground = stationsNear(place).map(({ station, isFoot, minutes }) => ({
      id: station.id,
      name: station.title,
      line: { name: station.line.title, color: station.line.color },
      attributes: { metroMinute: minutes, metroMinuteOnWhat: isFoot ? 'Пешком' : 'Транспорт', isFoot },
    }));
    return c.json({
      data: {
        coordinates: { lat: place.lat, lng: place.lng },
        geo_id: place.id,
        geo_type: place.type,
        has_metro: underground.length > 0,
        text: place.text,
        underground,
      },
    });
  });

  api.get('/geo-suggest/geocode-cached', (c) =>
    c.json({
      data: findPlaces(c.req.query('request') ?? '', 5).map((place) => ({
        title: place.title,
        kind: place.type,
        coordinates: [place.lng, place.lat],
        meta: { place: place.id },
        text: place.text,
      })),
    }),
  );

  api.post('/geo-suggest/geocode-for-search', async (c) => {
    const body = await jsonBody<
      Record<'address' | 'title' | 'kind' | 'lat' | 'lng', unknown> & { meta?: { place?: number } }
    >(c);
    const place = placeById(Number(body.meta?.place));
    const complete =
      body.address === place?.title && typeof body.lat === 'number' && typeof body.lng === 'number';
    if (!place || !complete) throw invalid({ address: ['Адрес не найден.'] });
    return c.json({
      data: { text: place.text, details: details(place), geo: { lat: place.lat, lng: place.lng } },
    });
  });

  api.get('/geo-suggest/undergrounds', (c) => {
    const city = Number(c.req.query('locationId'));
    const fits = finder(c.req.query('term') ?? '');
    return c.json({
      data: STATIONS.filter((station) => station.city.id === city && fits(station.title))
        .slice(0, 20)
        .map(({ id, title, line }) => ({ id, title, line })),
    });
  });

  api.get('/geo-suggest/suggest', (c) => {
    const query = c.req.query('query')?.trim() ?? '';
    const fits = finder(query);
    const cities = CITIES.filter((city) => query && fits(city.name)).map((city) => ({
      id: city.id,
      type: 'city',
      fullName: city.fullName,
      locationInfo: locationInfo(city),
    }));
    const undergrounds = STATIONS.filter((station) => query && fits(station.title))
      .slice(0, 5)
      .map((station) => ({
        id: station.id,
        type: 'underground',
        fullName: `${station.title} (${station.city.name})`,
        locationInfo: locationInfo(station.city),
      }));
    const sortOrder = cities.length
      ? ['cities', 'undergrounds', 'addresses']
      : ['undergrounds', 'addresses', 'cities'];
    return c.json({
      data: { sortOrder, suggestions: { undergrounds: { items: undergrounds }, cities: { items: cities } } },
    });
  });
});
