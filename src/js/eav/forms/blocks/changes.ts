import type { AbstractFilterFormController } from '../controllers/AbstractFilterFormController';
import { entityList } from '../entity';
import { membersOf } from './scrollOffset';

/** All fields, with groups replaced by their members. A field may belong to several groups. */
export const allMembers = (fields: Iterable<AbstractFilterFormController>) => [
  ...new Set([...fields].flatMap(membersOf)),
];

interface ChangedFieldsProps {
  /** The page's fields by external id: `mapFields` of its store. */
  fields: { values(): Iterable<AbstractFilterFormController> };
  /** The changes reported by views since the last save. Used only for values without a field on the page. */
  recorded?: Readonly<Record<string, unknown>>;
  mainUserId: number;
  /** Whether a field is sent. By default those are sent that differ from their snapshot. */
  isSent?: (field: AbstractFilterFormController) => boolean;
}

/**
 * The fields for the body of an update: all that differ from their snapshot, with their present values,
 * whatever their views have reported before.
 */
export function getChangedFields({
  fields,
  recorded,
  mainUserId,
  isSent = (field) => field.checkDidChange(),
}: ChangedFieldsProps): Record<string, unknown> {
  const body = { ...recorded };
  const known = allMembers(fields.values()).map((field) => {
    const entity = field.getEntityForCreate(mainUserId, true);
    return { field, entity, entities: entityList(entity) };
  });
  for (const { field, entities } of known) {
    delete body[field.fieldOptions.external_id];
    for (const { type } of entities) delete body[type];
  }
  for (const { field, entity, entities } of known) {
    if (field.fieldOptions.excludeInCreate || !isSent(field)) continue;
    for (const { type, value } of entities) body[type] = value;
    // A field that is as empty as its snapshot gives nothing, but is sent because the platform may have a value.
    if (entity === undefined && !field.checkDidChange()) body[field.fieldOptions.external_id] = null;
  }
  return body;
}
