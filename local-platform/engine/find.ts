import type { Account } from '../samples/accounts';
import type { ApiContext } from './api';
import type { Application } from './application';
import { Refusal } from './refusal';
import { rightsOf } from './rights';
import type { Row } from './row';
import type { World } from './world';

interface Found {
  application: Application;
  row: Row;
}

/** Finds an application by its own alias or by a template's; 404 for any other. */
export const applicationOf = (world: World, alias: string): Application => {
  const application = world.application(alias) ?? world.applicationByTemplate(alias);
  if (!application) throw new Refusal(404);
  return application;
};

export const findRecord = (world: World, alias: string, id: number): Found => {
  const application = applicationOf(world, alias);
  const row = application.rows.get(id);
  if (!row) throw new Refusal(404);
  return { application, row };
};

/** The record named by a path, or 404. A route for one application passes its alias. */
export const recordOf = (world: World, c: ApiContext, alias = c.req.param('alias') ?? ''): Found =>
  findRecord(world, alias, Number(c.req.param('id')));

export const mustSee = (world: World, { application, row }: Found, user: Account) => {
  if (!rightsOf(world, application, row, user).view) throw new Refusal(403);
};

/** The record named by a path, if the user may see it. */
export const visibleRecord = (world: World, c: ApiContext, alias?: string): Found => {
  const found = recordOf(world, c, alias);
  mustSee(world, found, c.get('user'));
  return found;
};

export const mustEdit = (world: World, { application, row }: Found, user: Account) => {
  if (!rightsOf(world, application, row, user).edit) throw new Refusal(403);
};
