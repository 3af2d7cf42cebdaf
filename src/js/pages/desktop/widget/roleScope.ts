import type { SavedFilter } from '@/eav/filters/store';
import { RoleName, type User } from '@/stores/user';

/** The owners of the records in a widget. Each value is the key of a special item. */
export type RoleScope = 'myself' | 'my_department' | 'my_office' | 'my_company';

/** The first role that the user has counts: agents who also lead a unit see only their own records. */
const scopes: readonly [RoleName, RoleScope][] = [
  [RoleName.Agent, 'myself'],
  [RoleName.Head_company, 'my_company'],
  [RoleName.Administrator, 'my_company'],
  [RoleName.Head_office, 'my_office'],
  [RoleName.Head_department, 'my_department'],
];

export const roleScopeOf = (user: Pick<User, 'hasRole'> | undefined): RoleScope =>
  scopes.find(([role]) => user?.hasRole(role))?.[1] ?? 'myself';

/** Adds the conditions of another filter to a list's filter. The sort order stays. */
export const joinFilters = (filter: SavedFilter, narrower: SavedFilter): SavedFilter => ({
  ...filter,
  value: [...(filter.value ?? []), ...(narrower.value ?? [])],
  view_state: { ...filter.view_state, ...narrower.view_state },
});
