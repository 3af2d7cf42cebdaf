import type { FieldAppearance, FieldOptions, FormOptions, FormProps } from '@/eav/forms';
import { type FoundSection, RelationItemModel } from '@/eav/relations';
import type { ItemsSection } from '@/eav/selection';

/** A section of found records as pickers show them. */
export const convertRelationSectionToFormSectionProps = <T>({
  alias,
  title,
  data,
}: FoundSection<T>): ItemsSection<T> => ({ data, key: alias, title });

interface FilterField {
  appearance: FieldAppearance;
  fieldOptions: FieldOptions;
  formOptions: Pick<FormOptions, 'facadeApplication'>;
  specificOptions?: FormProps['specificOptions'];
  appId?: number;
}

/** The same for a filter, whose items know what to send. */
export const convertFilterRelationSectionToFormSectionProps = (
  section: FoundSection<unknown>,
  { appearance, fieldOptions, formOptions, specificOptions, appId = -1 }: FilterField,
): ItemsSection<RelationItemModel> => ({
  ...convertRelationSectionToFormSectionProps(section),
  data: section.data.map((data) =>
    RelationItemModel.relationFilterItemFromJSON({
      data,
      controller_external_id: fieldOptions.external_id,
      getTitle: appearance.getTitle,
      getSubtitle: appearance.getSubtitle,
      special_subtitle_external_id: specificOptions?.subtitle_external_id,
      fieldOptions,
      appId,
      facadeApplication: formOptions.facadeApplication,
    }),
  ),
});
