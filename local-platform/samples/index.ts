import type { Plain } from '../engine/application';
import { initData } from '../engine/initData';
import { showRecord, showReference, showTemplate } from '../engine/show';
import { World } from '../engine/world';

/** The date of the samples in tests that do not create their own platform. */
export const SAMPLE_DAY = new Date('2024-03-05T09:00:00Z');

const ALL = { view: 1, edit: 1 };
let world: World | undefined;

const application = (alias: string) => {
  world ??= new World(SAMPLE_DAY);
  const found = world.application(alias);
  if (!found) throw new Error(`There is no application ${alias}`);
  return { world, found, user: world.accounts[0]! };
};

/**
 * A record in the platform's form with only the given values, which are written short:
 * `aRecord('bid', { price: 5 })`, `{ client: 17, need: 'Купить', created_at: -3 }` (three days ago),
 * `{ id: 7, status_id: 'bid_reject' }`.
 */
export const aRecord = (alias: string, values: Plain = {}) => {
  const { world, found, user } = application(alias);
  const row = found.make({ id: 1, ...values });
  return JSON.parse(JSON.stringify(showRecord(found, row, world, { user, withConfig: true, rights: ALL })));
};

/** One of the platform's own sample records. */
export const sampleRecord = (alias: string, id: number) => {
  const { world, found, user } = application(alias);
  return JSON.parse(
    JSON.stringify(showRecord(found, found.rows.get(id)!, world, { user, withConfig: true, rights: ALL })),
  );
};

/** A record in the form in which relation fields refer to it. */
export const aRelation = (alias: string, values: Plain = {}) => {
  const { world, found } = application(alias);
  return JSON.parse(JSON.stringify(showReference(found, found.make({ id: 1, ...values }), world, alias)));
};

/** The application's template with this alias. By default the first one. */
export const aTemplate = (alias: string, template?: string) => {
  const { found } = application(alias);
  return JSON.parse(JSON.stringify(showTemplate(found, found.template(template))));
};

/** The `data` of `GET /api/eav/<alias>/init`. */
export const initDataOf = (alias: string) => {
  const { world, found, user } = application(alias);
  return JSON.parse(JSON.stringify(initData(world, found, user)));
};
