import type { FormGeneratorConfig } from '@/eav/forms';

/** The options of a form or filter that names no fields. */
export const plainForm: FormGeneratorConfig = {
  fields: [],
  defaultSectionItems: [],
  multipleOptions: { check: false, multiple: true },
  requiredOptions: { check: false },
  editableOptions: { check: false, editable: true },
  textOptions: { checkRange: true, range: true },
  dateOptions: { range: true },
  needToCheckBeforeEditRequiredBeforeUpdate: false,
};
