import { type FieldRecord, mainValue, pictureLink, type RelationValue, type ValueItems } from '@/eav/model';
import { API_URLS } from '@/services/network';
import type { SpecialItem } from './specialItems';

/** Applications whose records are people, each with the application whose card shows them. */
export const TUsersAliasesMap: ReadonlyMap<string, string> = new Map([
  ['users', 'user'],
  ['contact', 'contact'],
]);

/** Only the badge, since pages also pass values that they have created themselves. */
export type Badge = Pick<RelationValue, 'relationship_badge'>;

type MaybeBadge = Badge | SpecialItem | null | undefined;

export const isSpecialItem = (item: object): item is SpecialItem => 'isSpecial' in item;

export const checkRelationItemIsPerson = (item: RelationValue | SpecialItem): boolean =>
  !isSpecialItem(item) && TUsersAliasesMap.has(item.value?.app?.alias);

export const getFieldFromRelationItem = (item: MaybeBadge, external_id: string): FieldRecord | undefined =>
  item && 'relationship_badge' in item
    ? item.relationship_badge?.fields?.find((field) => field.external_id === external_id)
    : undefined;

const badgeValue = <T>(item: MaybeBadge, external_id: string) =>
  mainValue<'json'>(getFieldFromRelationItem(item, external_id)) as T | undefined;

/** The first number written in a text: its digits up to the first gap, with the plus sign before them. */
export const getPhoneFromText = (text: unknown): string | undefined =>
  typeof text === 'string' ? (/\+?\d+/.exec(text)?.[0] ?? '') : undefined;

export function getPhoneFromRelationItem(item: MaybeBadge): string | undefined {
  const read = (external_id: string) => badgeValue<Partial<ValueItems['phone']>>(item, external_id);
  const phone = ['main_phone', 'phone'].map(read).find((one) => one?.value);
  return phone ? `${phone.code?.id ?? '+7'}${phone.value}` : getPhoneFromText(read('title')?.value);
}

export function getAvatarForRelationItem(item: MaybeBadge): string | undefined {
  const photo = badgeValue<ValueItems['image']>(item, 'photo_id');
  return photo && (pictureLink(photo) || `${API_URLS.UPLOAD}/${photo.id}`);
}
