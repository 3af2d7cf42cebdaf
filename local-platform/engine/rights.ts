import type { Account } from '../samples/accounts';
import { reachOf } from '../samples/organization';
import type { Application } from './application';
import type { Reference } from './fieldTypes/relation';
import { first, type Row } from './row';
import type { World } from './world';

/** The people that a record names as its owners, or else its author. Empty if it belongs to all users. */
export const ownersOf = (world: World, application: Application, row: Row) => {
  const { owners } = application.spec;
  if (!owners) return [];
  const peopleIn = (references: Reference[]) =>
    references.flatMap(({ alias, id }) => (alias === 'users' && world.person(id)) || []);
  const named = (external_id: string) => (row.values[external_id] ?? []) as Reference[];
  const people = peopleIn(typeof owners === 'function' ? owners(row) : owners.flatMap(named));
  return people.length ? people : peopleIn(named('author_id'));
};

/**
 * Users see the records of their company and those that they have created. They edit their own records and
 * those of the people whom they lead.
 */
export const rightsOf = (world: World, application: Application, row: Row, user: Account) => {
  const { owners, editors = [], isKnownToAll } = application.spec;
  if (!owners) return { view: 1, edit: 1 };
  const people = ownersOf(world, application, row);
  const isNear = people.some(({ companyId }) => companyId === user.companyId);
  const reach = reachOf(user.role);
  const mayEdit = isNear && (editors.includes(user.role) || people.some((one) => one[reach] === user[reach]));
  const isAuthor = first<Reference>(row, 'author_id')?.id === user.id;
  return { view: isNear || isAuthor || isKnownToAll ? 1 : 0, edit: mayEdit ? 1 : 0 };
};
