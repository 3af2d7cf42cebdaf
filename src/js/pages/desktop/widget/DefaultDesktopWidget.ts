import type { SavedFilter } from '@/eav/filters/store';
import type { FilterEntry } from '@/eav/model';
import { terms } from '@/eav/model';
import { SpecialItems } from '@/eav/relations';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { type RoleScope, roleScopeOf } from './roleScope';

type RoleTitles = Readonly<Record<RoleScope, string>>;

interface Options {
  /** One title for all users, or one for each scope. */
  title?: string | RoleTitles;
  /** The field with the record's owner. Without it the role filters nothing. */
  filterKey?: string;
}

/** The base of the widgets' models. The title and the filter depend on the user's role at construction. */
export class DefaultDesktopWidget {
  readonly title: string;
  /** The conditions by role that are added to the widget's requests. */
  readonly differentRoleFilters: FilterEntry[] = [];
  /** The conditions by role as a list's filter shows them. */
  readonly differentRoleFilterViewState: Record<string, unknown> = {};

  constructor({ title = 'Виджет', filterKey }: Options = {}, role = roleScopeOf(mainUserInfoStore.user)) {
    this.title = typeof title === 'string' ? title : title[role];
    if (!filterKey) return;
    const item = SpecialItems[role];
    this.differentRoleFilters = [terms(filterKey, [item.id])];
    this.differentRoleFilterViewState = { [filterKey]: { invert: false, value: [item] } };
  }

  get currentRoleFilter(): SavedFilter {
    return { value: this.differentRoleFilters, view_state: this.differentRoleFilterViewState };
  }
}
