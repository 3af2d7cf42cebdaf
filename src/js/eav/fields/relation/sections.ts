import type { ItemsSection } from '@/components/selection';
import { type RelationField, relationItemProps } from '@/eav/forms';
import { type FoundSection, type RelationItemModel, relationFilterItemFromJSON } from '@/eav/relations';

/** A section of found records as pickers show them. */
export const convertRelationSectionToFormSectionProps = <T>({
  alias,
  title,
  data,
}: FoundSection<T>): ItemsSection<T> => ({ data, key: alias, title });

/** Found records as a section of a filter's picker, whose items know what to send. */
export const convertFilterRelationSectionToFormSectionProps = (
  section: FoundSection<unknown>,
  field: RelationField,
): ItemsSection<RelationItemModel> => ({
  ...convertRelationSectionToFormSectionProps(section),
  data: section.data.map((data) => relationFilterItemFromJSON({ data, ...relationItemProps(field) })),
});
