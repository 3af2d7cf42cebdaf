import { type FieldRecord, mainValue, type RelationValue } from '@/eav/model';

/** The wanted fields from the badge of a related record. Of several with the same key the first counts. */
export function getFieldsFromEavRelationshipValue({
  field,
  externalIds,
}: {
  field: Pick<RelationValue, 'relationship_badge'>;
  externalIds: readonly string[];
}): Map<string, FieldRecord> {
  const found = new Map<string, FieldRecord>();
  for (const badgeField of field.relationship_badge.fields) {
    const { external_id } = badgeField;
    if (externalIds.includes(external_id) && !found.has(external_id)) found.set(external_id, badgeField);
  }
  return found;
}

const PARTS = ['first_name', 'last_name', 'third_name'] as const;

/** First, last and third name of a client, each empty when it is not known. */
export function clientNames(client: Pick<RelationValue, 'relationship_badge'> | undefined): string[] {
  const fields = client && getFieldsFromEavRelationshipValue({ field: client, externalIds: PARTS });
  return PARTS.map((part) => mainValue(fields?.get(part))?.value ?? '');
}

export const NAMELESS = 'Клиент без имени';

/** The known parts of a client's name. */
export const clientFullName = (client: Pick<RelationValue, 'relationship_badge'> | undefined) =>
  clientNames(client).filter(Boolean).join(' ') || NAMELESS;
