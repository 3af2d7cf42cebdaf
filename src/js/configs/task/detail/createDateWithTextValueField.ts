import { AbstractFieldDateWithTextValue, AbstractFilterFormController } from '@/eav/forms';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import type { Dayjs } from '@/utils/dates';

/** The date of the next contact outside a form. It is only shown, and changes with a new result. */
export const createDateWithTextValueField = (start: Dayjs | undefined) =>
  new AbstractFieldDateWithTextValue(
    {
      ...AbstractFilterFormController.getRandomConstructorProps({ key: '1', formOptions: { type: 'date' } }),
      storeProps: { timeRange: { start }, mainUserTimeZone: mainUserInfoStore.timezone },
    },
    { external_id: 'date_next_contact' },
  );
