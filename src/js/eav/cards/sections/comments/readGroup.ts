import { readEach } from '@/services/answers';
import type { Activity, ActivityData, FieldChange, GroupRecord } from './GroupActivity';
import { getValueRaw } from './getValueRaw';

/** Checks a change by formatting it: an error here is caught, but one during rendering is not. */
function readChange(change: FieldChange): FieldChange {
  if (!change.field) throw new Error('it names no field');
  getValueRaw(change.field, change.to?.[0]);
  return change;
}

function readActivity(activity: Activity): Activity {
  if (typeof activity.type !== 'string') throw new Error('it has no type');
  const data = activity.data as ActivityData | null | undefined;
  if (!data?.fields) return activity;
  return { ...activity, data: { ...data, fields: readEach('A changed field', data.fields, readChange) } };
}

/** A group of the feed without the activities and changes that cannot be shown. Throws if it has no date. */
export function readGroup(group: GroupRecord): GroupRecord {
  if (!group.created_on?.date) throw new Error('it has no date');
  return { ...group, activities: readEach('An activity', group.activities, readActivity) };
}
