import type { UserOrganization, UserRecord } from '@/stores/user';
import type { PersonReference } from '@/utils/positionTitle';

/** The signed-in user as the session's init data describe them. */
export interface AuthUser extends UserRecord {
  id: number;
  structure?: PersonReference | null;
  organization?: UserOrganization | null;
  /** The system's conferences, which the list of conferences reads. */
  system_conferences?: unknown[] | null;
}
