import type { UserOrganization, UserRecord } from '@/stores/user';
import type { PersonReference } from '@/utils/positionTitle';

/** The signed-in user as the session's init data describe them. */
export interface AuthUser extends UserRecord {
  id: number;
  structure?: PersonReference | null;
  organization?: UserOrganization | null;
  /** Read by the list of conferences. */
  system_conferences?: unknown[] | null;
}
