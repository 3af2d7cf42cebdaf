import { action, makeObservable, observable } from 'mobx';
import type { AttachedFile } from '@/components/attachments';
import type { EavFieldType } from '@/eav/model';
import { LaravelDate, type LaravelDateRecord } from '@/utils/dates';

/** A field as the feed describes it. */
export interface ChangedField {
  external_id: string;
  label: string;
  type: EavFieldType | 'entity';
  entity_type?: string;
  options?: {
    settings?: { cast?: string; options?: readonly { id: unknown; text?: string | null }[] | null } | null;
  } | null;
}

export interface FieldChange {
  field: ChangedField;
  /** The field's new values. */
  to?: readonly unknown[] | null;
}

/** The data of an activity. Which members exist depends on its kind. */
export interface ActivityData {
  title?: string;
  url?: string;
  color?: string;
  fields?: readonly FieldChange[];
  rich_value?: string | null;
  files?: readonly AttachedFile[] | null;
}

export interface Activity {
  type: string;
  event_id: number;
  data?: ActivityData | AttachedFile | null;
}

export interface GroupRecord {
  group_id: number;
  /** The program that the person used, such as the mobile app. */
  created_via?: { name?: string } | null;
  created_by?: { name?: string; image?: { link?: string | null } | null } | null;
  created_on: LaravelDateRecord;
  activities: readonly Activity[];
}

/** What one person did at about the same time. */
export class GroupActivity {
  readonly group_id: number;
  readonly created_via: GroupRecord['created_via'];
  readonly created_by: GroupRecord['created_by'];
  readonly created_on: LaravelDate;
  activities: readonly Activity[];

  constructor({ group_id, created_via, created_by, created_on, activities }: GroupRecord) {
    this.group_id = group_id;
    this.created_via = created_via;
    this.created_by = created_by;
    this.created_on = new LaravelDate(created_on);
    this.activities = activities;
    makeObservable(this, { activities: observable.ref, setActivities: action, addActivity: action });
  }

  setActivities(activities: readonly Activity[]) {
    this.activities = activities;
  }

  addActivity(activity: Activity) {
    this.activities = [...this.activities, activity];
  }
}
