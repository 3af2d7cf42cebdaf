import { action, computed, makeObservable, observable, reaction } from 'mobx';
import { AnalyticsService, CrashAnalyticsService, NavigationAnalyticsService } from '@/services/analytics';
import type { AuthUser } from '@/stores/mainUser';
import { RoleName, User, type UserOrganization } from '@/stores/user';
import { GlobalTimeService } from '@/utils/dates';
import {
  convertStringBBox,
  convertStringCoordinates,
  type GeoPoint,
  getBBoxCenter,
  type Locality,
  type TBBox,
  tempNormalizeLocation,
} from '@/utils/geo';
import { getPositionFromRelationItem } from '@/utils/positionTitle';

/** Where maps begin for this user. */
export interface UserLocality {
  boundedBy: TBBox<number>;
  center: GeoPoint<number>;
}

/** The box is European Russia, the centre that of the whole country. */
const defaultLocality: UserLocality = {
  boundedBy: {
    lowerCorner: { lat: 50.707676, lng: 35.46307 },
    upperCorner: { lat: 64.044311, lng: 58.221248 },
  },
  center: { lat: 57, lng: 93 },
};

function readLocality(locality: Locality | null): UserLocality {
  const region = locality && tempNormalizeLocation(locality).at(-1);
  if (!region?.boundedBy) return defaultLocality;
  const boundedBy = convertStringBBox(region.boundedBy);
  return {
    boundedBy,
    center: region.center ? convertStringCoordinates(region.center) : getBBoxCenter(boundedBy),
  };
}

/** The signed-in user as screens show them. It outlives a sign-out, until the next user comes. */
export class MainUserInfoStore {
  user?: User = undefined;
  id?: number = undefined;
  position?: string = undefined;
  avatar?: string | null = undefined;
  locality?: UserLocality = undefined;
  organization?: UserOrganization | null = undefined;
  timezone = GlobalTimeService.defaultTimezone;

  constructor() {
    makeObservable(this, {
      user: observable.ref,
      id: observable,
      position: observable,
      avatar: observable,
      locality: observable.ref,
      organization: observable.ref,
      timezone: observable,
      company: computed,
      department: computed,
      office: computed,
      realm: computed,
      setAuthUserData: action.bound,
    });
    reaction(
      () => this.id,
      (id) => {
        if (id) this.introduce(id);
      },
    );
  }

  get company() {
    return this.organization?.company;
  }

  get department() {
    return this.organization?.department;
  }

  get office() {
    return this.organization?.office;
  }

  get realm() {
    return this.organization?.realm;
  }

  setAuthUserData(record: AuthUser) {
    this.position = getPositionFromRelationItem(record.structure);
    this.avatar = record.avatar;
    this.id = record.id;
    this.user = new User(record);
    this.organization = record.organization;
    this.timezone = record.timezone ?? GlobalTimeService.defaultTimezone;
    if (record.locality !== undefined) this.locality = readLocality(record.locality);
  }

  /** Identifies the user to the external services. */
  private introduce(id: number) {
    NavigationAnalyticsService.setUserId({ id });
    AnalyticsService.setRoles(this.user?.roles.map(({ name }) => name));
    AnalyticsService.setIsAgent(this.user?.hasRole(RoleName.Agent));
    void CrashAnalyticsService.setUserId({ id });
  }
}

export const mainUserInfoStore = new MainUserInfoStore();
export const useMainUserInfoStore = () => mainUserInfoStore;
