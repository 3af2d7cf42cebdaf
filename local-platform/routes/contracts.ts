/*
 * Creates a batch of contracts from one set of fields and answers with all of them. Each gets its
 * number after saving, because the number is built from the new row's id.
 */
import { documentNumber } from '../applications/contract';
import { jsonBody, routes } from '../engine/api';
import { applicationOf } from '../engine/find';
import { invalid } from '../engine/refusal';
import { save } from '../engine/save';
import { showRecord } from '../engine/show';

const MOST = 100;

export default routes((api, world) => {
  /** Creates several blank documents with different numbers. */
  api.post('/eav/contract/mass_create', async (c) => {
    const application = applicationOf(world, 'contract');
    const user = c.get('user');
    // The quantity is taken out here so that it isn't passed to save as a field of the contracts.
    const { quantity, ...fields } = await jsonBody(c);
    if (typeof quantity !== 'number' || !Number.isInteger(quantity) || quantity < 1 || quantity > MOST) {
      throw invalid({ quantity: [`Укажите число от 1 до ${MOST}.`] });
    }
    const data = Array.from({ length: quantity }, () => {
      const { row } = save(world, application, null, fields, user);
      row.values.number = [{ value: documentNumber(row.id, world.now().getTime()) }];
      return showRecord(application, row, world, { user });
    });
    return c.json({ data });
  });
});
