import type { AbstractFilterFormController } from '../controllers/AbstractFilterFormController';
import { entityList } from '../entity';
import { membersOf } from './scrollOffset';

/** Groups come as their members, each of which may stand in several. */
export const allMembers = (fields: Iterable<AbstractFilterFormController>) => [
  ...new Set([...fields].flatMap(membersOf)),
];

interface ChangedFieldsProps {
  /** The page's fields by external id: `mapFields` of its store. */
  fields: { values(): Iterable<AbstractFilterFormController> };
  /** What the views have reported since the last save. Kept of it is only what belongs to no field of the page. */
  recorded?: Readonly<Record<string, unknown>>;
  mainUserId: number;
}

/**
 * The fields of an update's body: each changed one as it is now, not as it was when its view last reported, and none
 * that was changed back.
 */
export function getChangedFields({
  fields,
  recorded,
  mainUserId,
}: ChangedFieldsProps): Record<string, unknown> {
  const body = { ...recorded };
  const known = allMembers(fields.values()).map((field) => ({
    field,
    entities: entityList(field.getEntityForCreate(mainUserId, true)),
  }));
  for (const { field, entities } of known) {
    delete body[field.fieldOptions.external_id];
    for (const { type } of entities) delete body[type];
  }
  for (const { field, entities } of known) {
    if (field.fieldOptions.excludeInCreate || !field.checkDidChange()) continue;
    for (const { type, value } of entities) body[type] = value;
  }
  return body;
}
