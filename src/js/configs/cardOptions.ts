import type { FieldConfigItem, FormGeneratorConfig } from '@/eav/forms';

interface CardRights {
  /** Fields are required where the template says so; none is without it. */
  required?: boolean;
  /** Fields are edited on the card itself. */
  editable?: boolean;
}

/** What the cards of all applications have in common. */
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

/** The blocks of a card: the external ids of each, separated by blanks. */
export const cardBlocks = (...blocks: string[]): FieldConfigItem[][] =>
  blocks.map((ids) => ids.split(' ').map((external_id) => ({ external_id })));
