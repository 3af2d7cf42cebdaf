import type { FormGeneratorConfig } from '@/eav/forms';
import { SpecialItems } from '@/eav/relations';

/** The options shared by all one-page creation forms. */
export const creationOptions = {
  defaultSectionItems: [
    {
      key: 'special_default',
      needSeparator: true,
      data: [
        {
          ...SpecialItems.not_selected,
          leftIcon: { ...SpecialItems.not_selected.leftIcon!, width: 32, height: 32 },
        },
      ],
    },
  ],
  ForcedAppearance: { alwaysShowHeader: true, placeholder: 'Не заполнено' },
  multipleOptions: { check: true, multiple: false },
  requiredOptions: { check: true, required: false },
  editableOptions: { check: false, editable: true },
  textOptions: { checkRange: true, range: true },
  dateOptions: { range: true },
  needToCheckBeforeEditRequiredBeforeUpdate: false,
} satisfies Omit<FormGeneratorConfig, 'fields'>;
