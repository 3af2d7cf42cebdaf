/*
 * Looks up a cadastral number and address, either from a stored realty record or by a search
 * string. The second way finds houses and lists the same set of flats for each, with numbers
 * computed on the spot.
 */
import { jsonBody, routes } from '../engine/api';
import { visibleRecord } from '../engine/find';
import { invalid } from '../engine/refusal';
import { textOf } from '../engine/show';
import { findPlaces } from '../geo/places';
import { cadastralNumber } from '../samples/realty';

/** The flats that the register has in each house. */
const FLATS = [1, 2, 3];

/** The data of the state register for a place, before an extract is ordered. */
export default routes((api, world) => {
  api.get('/eav/egrn/find-address-by-object_realty/:id{[0-9]+}', (c) => {
    const { application, row } = visibleRecord(world, c, 'object-realty');
    const text = textOf(application, row, world);
    // Blank texts become undefined, which JSON leaves out, so the answer has no empty strings. The
    // land number serves only when the first one is blank.
    return c.json({
      data: {
        cadastralNumber: text('cad_number') || text('cad_number_land') || undefined,
        address: text('address') || undefined,
      },
    });
  });

  api.post('/eav/egrn/find-address', async (c) => {
    const { search_string } = await jsonBody(c);
    if (typeof search_string !== 'string') throw invalid({ search_string: ['Ожидается текст.'] });
    const houses = findPlaces(search_string).filter(({ type }) => type === 'house');
    // The area differs by flat, so each flat of a house gets its own input: id 123456 and flat 2
    // give 3456 + 0.2 = 3456.2.
    return c.json({
      data: houses.flatMap(({ id, text }) =>
        FLATS.map((flat) => ({
          address: `${text}, кв. ${flat}`,
          cadastralNumber: cadastralNumber({ address: id, area: (id % 10_000) + flat / 10 }),
        })),
      ),
    });
  });
});
