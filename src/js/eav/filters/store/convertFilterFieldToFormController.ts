import {
  type AbstractFilterFormController,
  type FieldConfigItem,
  type FieldViewName,
  type FormGeneratorConfig,
  type FormProps,
  getDefaultPropsForConverter,
  numberInputProps,
  StructureType,
} from '@/eav/forms';
import type { EavFieldType, FieldRecord, TemplateRecord } from '@/eav/model';
import { useRelationItemSections } from '@/eav/relations';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { type FilterKind, filterFieldKind } from './fieldKinds';
import type { SavedField } from './savedFilter';
import { facadeOf, storeProps } from './storeProps';

export interface FilterFieldProps {
  alias: string;
  config: FormGeneratorConfig;
  field: FieldRecord;
  /** The configuration's entry for the field. */
  fieldOptions?: FieldConfigItem;
  saved: SavedField;
  template?: TemplateRecord;
}

/** Null for a type that lists cannot be filtered by. */
const kinds: Record<EavFieldType, FilterKind | null> = {
  address: 'address',
  relation: 'relation',
  category: 'category',
  status: 'status',
  date: 'date',
  boolean: 'boolean',
  email: 'text',
  text: 'text',
  string: 'text',
  decimal: 'number',
  money: 'number',
  integer: 'number',
  phone: 'phone',
  image: null,
  json: null,
};

const isRange = ({ config }: FieldRecord) => config?.filter_type_structure === StructureType.StructureRange;

/** The kinds of fields whose view a list's configuration may choose. */
const configurableViews: ReadonlySet<FilterKind> = new Set(['address', 'category', 'date']);

/** The view from the configuration. It may name relation chips for a category, which has chips of its own. */
function configuredView(kind: FilterKind, view: FieldViewName | undefined): FieldViewName | undefined {
  if (!configurableViews.has(kind)) return undefined;
  if (view !== 'WrapRelationChipsFilterRelationComponent') return view;
  return kind === 'category' ? 'WrapRelationChipsFilterCategoryComponent' : undefined;
}

/** The properties that only some kinds of fields have. */
const ownProps: { [K in FilterKind]?: (props: FormProps, field: FieldRecord) => Partial<FormProps> } = {
  relation: ({ fieldOptions: given, formOptions }, { config }) => {
    const settings = config?.settings;
    const needToDownloadNewItems = !settings?.options;
    const fieldOptions = { ...given, needToDownloadNewItems };
    return needToDownloadNewItems
      ? {
          fieldOptions,
          newItemsProps: { useNewItemsLoad: useRelationItemSections, fetchProps: fieldOptions },
        }
      : { fieldOptions, formOptions: { ...formOptions, facadeApplication: facadeOf(settings) } };
  },
  category: ({ formOptions }, { config }) => ({
    formOptions: { ...formOptions, facadeApplication: facadeOf(config?.settings) },
  }),
  number: (props, field) => ({
    formOptions: { ...props.formOptions, multiple: isRange(field) },
    appearance: { ...props.appearance, numberTextInputProps: numberInputProps(props) },
  }),
};

/** Creates the filter for a field of the template. Undefined for a type that cannot be filtered by. */
export function convertFilterFieldToFormController(
  props: FilterFieldProps,
): AbstractFilterFormController | undefined {
  const { external_id, type } = props.field;
  const kind = external_id === 'marker_id' ? 'marker' : kinds[type];
  return kind ? makeController(kind, props) : undefined;
}

function makeController<K extends FilterKind>(kind: K, props: FilterFieldProps) {
  const registered = filterFieldKind(kind);
  if (!registered) return undefined;
  const { field, config, fieldOptions: item, saved } = props;
  const formProps = getDefaultPropsForConverter({ ...props, fieldConfigOptions: item });
  return new registered.Controller({
    formProps: { ...formProps, ...ownProps[kind]?.(formProps, field) },
    storeProps: storeProps[kind]({
      settings: field.config?.settings ?? {},
      defaultSections: config.defaultSectionItems,
      specialSections: config.specialSectionItems?.[field.external_id] ?? [],
      saved,
      isRange: isRange(field),
      timezone: mainUserInfoStore.timezone,
    }),
    Component: configuredView(kind, item?.component) ?? registered.Component,
  });
}
