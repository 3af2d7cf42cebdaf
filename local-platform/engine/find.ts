import type { Account } from '../samples/accounts';
import type { ApiContext } from './api';
import type { Application } from './application';
import { Refusal } from './refusal';
import { rightsOf } from './rights';
import type { Row } from './row';
import type { World } from './world';

/** The application and record that a path names, or 404. */
export const applicationOf = (world: World, alias: string): Application => {
  const application = world.application(alias) ?? world.applicationByTemplate(alias);
  if (!application) throw new Refusal(404);
  return application;
};

export const recordOf = (world: World, c: ApiContext): { application: Application; row: Row } => {
  const application = applicationOf(world, c.req.param('alias') ?? '');
  const row = application.rows.get(Number(c.req.param('id')));
  if (!row) throw new Refusal(404);
  return { application, row };
};

export const mustSee = (world: World, { application, row }: ReturnType<typeof recordOf>, user: Account) => {
  if (!rightsOf(world, application, row, user).view) throw new Refusal(403);
};
