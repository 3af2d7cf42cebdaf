interface BadgeField {
  external_id: string;
  // biome-ignore lint/suspicious/noExplicitAny: each field type stores values of its own
  values?: any[] | null;
}

/** A reference to a person, as records and the signed-in user's `structure` hold it. */
export interface PersonReference {
  relationship_badge?: { fields?: BadgeField[] | null } | null;
}

/** The title of a person's position. `titleOf` finds it for a position that came with its id alone. */
export function getPositionFromRelationItem(
  person: PersonReference | null | undefined,
  titleOf?: (id: number) => string | undefined,
): string | undefined {
  const field = person?.relationship_badge?.fields?.find(({ external_id }) => external_id === 'position_id');
  const position = field?.values?.[0]?.value;
  if (!position) return undefined;
  return position.title === undefined ? titleOf?.(position.id) : (position.title ?? 'Без должности');
}
