import type { AuthUser } from '@/stores/mainUser';

export interface ApplicationRecord {
  /** A qualified class name, its parts separated by "\". */
  type: string;
  title: string;
  permissions?: { show_menu_item?: boolean };
}

/** An application that the user may work with, with the alias under which it came. */
export interface SessionApplication extends ApplicationRecord {
  alias: string;
}

export interface PositionRecord {
  id: number;
  title: string;
}

export interface CompanyRecord {
  id: number;
  title?: string;
}

export type UserSettings = Record<string, unknown>;

/** What the platform tells a session at its start. */
export interface InitData {
  authUser: AuthUser;
  position: { data: PositionRecord[] };
  companies?: { data: CompanyRecord[] };
  applications: Record<string, ApplicationRecord>;
  /** An empty list when there are none. */
  userSettings?: UserSettings | [];
}
