import type { Locality } from '@/utils/geo';
import { Person, type PersonRecord } from './Person';
import { UserRole, type UserRoleRecord } from './UserRole';

interface Unit {
  id: number;
  title?: string;
}

/** The units of the agency to which a user belongs. */
export interface UserOrganization {
  company?: (Unit & { site_url?: string | null }) | null;
  department?: Unit | null;
  office?: Unit | null;
  realm?: Unit | null;
}

export interface UserRecord extends PersonRecord {
  avatar?: string | null;
  abilities?: string[] | null;
  department_id?: number | null;
  position_id?: number | null;
  organization?: UserOrganization | null;
  roles?: UserRoleRecord[] | null;
  signature?: string | null;
  matches?: unknown[] | null;
  conferenceUnreadCount?: number | null;
  active?: boolean | null;
  favorite_count?: number | null;
  timezone?: string | null;
  locality?: Locality | null;
}

/** A user of the platform: the signed-in one, or a colleague. */
export class User extends Person {
  readonly avatar: string | null;
  readonly abilities: string[];
  readonly abilities_by_name = null;
  readonly department_id: number | null;
  readonly position_id: number | null;
  readonly organization: UserOrganization | null;
  readonly roles: UserRole[];
  readonly nameRoleMap: ReadonlyMap<string, UserRole>;
  readonly signature: string;
  readonly matches: unknown[];
  readonly conferenceUnreadCount: number | null;
  readonly active: boolean;
  readonly favorite_count: number;
  readonly timezone: string | null;
  readonly locality: Locality | null;

  constructor(record: UserRecord) {
    super(record);
    this.avatar = record.avatar || null;
    this.abilities = record.abilities || [];
    this.department_id = record.department_id || null;
    this.position_id = record.position_id || null;
    this.organization = record.organization || null;
    this.roles = (record.roles || []).map((role) => new UserRole(role));
    this.nameRoleMap = new Map(this.roles.map((role) => [role.name, role]));
    this.signature = record.signature || '';
    this.matches = record.matches || [];
    this.conferenceUnreadCount = record.conferenceUnreadCount ?? null;
    this.active = record.active ?? true;
    this.favorite_count = record.favorite_count ?? 0;
    this.timezone = record.timezone ?? null;
    this.title = record.title ?? null;
    this.locality = record.locality || null;
  }

  hasRole(name: string) {
    return this.nameRoleMap.has(name);
  }

  mainRole(): string | undefined {
    return this.roles[0]?.title;
  }

  static isSameUser(one?: User | null, other?: User | null) {
    return one && other ? one.id === other.id : !one && !other;
  }
}
