import type { FieldAppearance, FieldOptions, FormOptions, FormProps } from '../formProps';

export interface RelationField {
  appearance: FieldAppearance;
  fieldOptions: FieldOptions;
  formOptions: Pick<FormOptions, 'facadeApplication'>;
  specificOptions?: FormProps['specificOptions'];
  /** The id of the application whose form holds the field. */
  appId?: number;
}

/** What each item of a relation field takes from the field. */
export const relationItemProps = ({
  appearance,
  fieldOptions,
  formOptions,
  specificOptions,
  appId,
}: RelationField) => ({
  controller_external_id: fieldOptions.external_id,
  getTitle: appearance.getTitle,
  getSubtitle: appearance.getSubtitle,
  special_subtitle_external_id: specificOptions?.subtitle_external_id,
  fieldOptions,
  appId,
  facadeApplication: formOptions.facadeApplication,
});
