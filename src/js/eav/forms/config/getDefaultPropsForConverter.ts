import type { FieldRecord } from '@/eav/model';
import type { FormProps } from '../formProps';
import type { FieldConfigItem, FieldDefaultsConfig } from './types';

export interface ConverterProps {
  alias: string;
  field: FieldRecord;
  config?: FieldDefaultsConfig;
  fieldConfigOptions?: FieldConfigItem;
  template?: FormProps['template'];
}

/** A controller's props: the template's, overridden by the page's defaults, then by the page's entry for the field. */
export function getDefaultPropsForConverter(props: ConverterProps): FormProps {
  const { alias, field, config, fieldConfigOptions: item, template } = props;
  const { external_id, label, type } = field;
  const settings = field.config?.settings;
  const multiple = Boolean(settings?.multiple);
  const required = Boolean(field.config?.required);
  return {
    key: external_id,
    template,
    extraOptions: field.config?.extra ?? null,
    originalConfig: field.config ?? null,
    newItemsProps: item?.newItemsProps,
    specificOptions: item?.specificOptions,
    fieldOptions: {
      ...item?.fieldOptions,
      external_id,
      structure_type: field.config?.filter_type_structure ?? '',
      extended_field_id: field.extended_field_id ?? -1,
      field_id: Number.parseInt(String(field.field_id), 10),
      label,
      application_name: alias,
      asReference: settings?.asReference,
      clearErrorOnBlur: true,
    },
    formOptions: {
      type,
      multiple: !config || config.multipleOptions.check ? multiple : Boolean(config.multipleOptions.multiple),
      required: !config || config.requiredOptions.check ? required : Boolean(config.requiredOptions.required),
      requiredFromTemplate: required,
      // Unless the page's settings allow editing, a field is read-only until its owner makes it editable.
      editable: Boolean(config?.editableOptions.check || config?.editableOptions.editable),
      needToCheckBeforeEditRequiredBeforeUpdate: Boolean(config?.needToCheckBeforeEditRequiredBeforeUpdate),
      ...item?.formOptions,
    },
    appearance: {
      placeholder: label,
      ...config?.ForcedAppearance,
      ...item?.appearance,
      header: {
        title: { text: label, style: config?.header?.titleStyle, ...item?.appearance?.header?.title },
      },
    },
  };
}
