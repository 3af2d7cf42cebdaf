import type { FormGeneratorConfig } from '@/eav/forms';

/** The configuration of a form or filter without any fields. */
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
