import type { Account } from '../samples/accounts';
import type { Application } from './application';
import type { Reference } from './fieldTypes/relation';
import type { Row } from './row';
import type { World } from './world';

type Unit = 'id' | 'departmentId' | 'officeId' | 'companyId';

/** The records of which people each role may change. */
const REACH: Record<string, Unit> = {
  Head_department: 'departmentId',
  Head_office: 'officeId',
  Head_company: 'companyId',
};

/** The people to whom a record belongs. */
export const ownersOf = (world: World, application: Application, row: Row) => {
  const { owners = [] } = application.spec;
  const references =
    typeof owners === 'function'
      ? owners(row)
      : owners.flatMap((external_id) => (row.values[external_id] ?? []) as Reference[]);
  return references
    .map(({ alias, id }) => (alias === 'users' ? world.person(id) : undefined))
    .filter((person) => person !== undefined);
};

/** People see what belongs to their company and change what belongs to them or to those they lead. */
export const rightsOf = (world: World, application: Application, row: Row, user: Account) => {
  const { editors = [] } = application.spec;
  const people = ownersOf(world, application, row);
  const view = !people.length || people.some(({ companyId }) => companyId === user.companyId);
  const unit = REACH[user.role] ?? 'id';
  const edit =
    view && (!people.length || editors.includes(user.role) || people.some((one) => one[unit] === user[unit]));
  return { view: view ? 1 : 0, edit: edit ? 1 : 0 };
};
