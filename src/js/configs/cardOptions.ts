import type {
  CardConfigItem,
  CompositionConfigItem,
  FieldConfigItem,
  FieldViewName,
  FormGeneratorConfig,
} from '@/eav/forms';

interface CardRights {
  /** Whether the template can make fields required. By default no field is. */
  required?: boolean;
  /** Whether fields are edited on the card itself. */
  editable?: boolean;
}

/** The settings shared by the cards of all applications. */
export const cardOptions = ({ required = false, editable = false }: CardRights = {}) =>
  ({
    searchType: 'search',
    defaultSectionItems: [],
    multipleOptions: { check: true, multiple: false },
    requiredOptions: { check: required, required: false },
    editableOptions: { check: false, editable },
    textOptions: { checkRange: true, range: true },
    dateOptions: { range: true },
    needToCheckBeforeEditRequiredBeforeUpdate: true,
  }) satisfies Omit<FormGeneratorConfig, 'fields'>;

type FieldSettings = Omit<FieldConfigItem, 'external_id' | 'type'>;

/** Fields by their external ids, separated by spaces, all with the same settings. */
export const cardFields = (ids: string, settings: FieldSettings = {}): FieldConfigItem[] =>
  ids.split(' ').map((external_id) => ({ ...settings, external_id }));

/** External ids separated by spaces, as a list. */
export const idList = (ids: string) => ids.split(' ');

/** External ids separated by spaces, as a set. */
export const idSet = (ids: string): ReadonlySet<string> => new Set(idList(ids));

/** The blocks of a card: the external ids of each, or its entries. */
export const cardBlocks = (...blocks: (string | CardConfigItem[])[]): CardConfigItem[][] =>
  blocks.map((block) => (typeof block === 'string' ? cardFields(block) : block));

interface Group extends Omit<CompositionConfigItem, 'type' | 'external_id' | 'fields' | 'title'> {
  title?: string;
  /** The view that shows each member. */
  member?: FieldViewName;
}

/** Fields under one title, by their external ids. */
export const cardGroup = (
  external_id: string,
  ids: string,
  { title, member: component, ...settings }: Group = {},
): CompositionConfigItem => ({
  ...settings,
  type: 'composition',
  external_id,
  title: title === undefined ? undefined : { text: title },
  fields: cardFields(ids, component && { component }),
});

/** The views of groups: shown on the card itself or, for people, in a sheet. */
export const asInformation = { component: 'CompositionInformationContainerComponent' } as const;
export const asUsers = { title: 'Участники', component: 'UsersCompositionCustomFormComponent' } as const;
export const asNote = { component: 'ExpandWithBottomSheetStaticTextComponent' } as const;
export const asRecords = { component: 'RelationFieldComponent' } as const;
