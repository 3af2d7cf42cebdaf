import type { FormGeneratorConfig } from '@/eav/forms';
import { SpecialItems } from '@/eav/relations';
import { ETaskFields } from './constants';

const { not_selected } = SpecialItems;

/** The quick form of a new task. */
export const taskServiceConfig: FormGeneratorConfig = {
  defaultSectionItems: [
    {
      key: 'special_default',
      needSeparator: true,
      data: [{ ...not_selected, leftIcon: { ...not_selected.leftIcon, width: 32, height: 32 } }],
    },
  ],
  ForcedAppearance: { alwaysShowHeader: true, placeholder: 'Не заполнено' },
  multipleOptions: { check: true, multiple: false },
  requiredOptions: { check: true, required: false },
  editableOptions: { check: false, editable: true },
  textOptions: { checkRange: true, range: true },
  dateOptions: { range: true },
  needToCheckBeforeEditRequiredBeforeUpdate: false,
  fields: [
    [
      { external_id: ETaskFields.name },
      { external_id: ETaskFields.finish_date_planned },
      { external_id: ETaskFields.responsible },
    ],
  ],
};
