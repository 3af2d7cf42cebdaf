import { AbstractFieldDateWithTextValue, AbstractFilterFormController } from '@/eav/forms';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import type { Dayjs } from '@/utils/dates';

/** The date of a next contact that stands in no form: it is only shown, and moved with a new result. */
export const createDateWithTextValueField = (start: Dayjs | undefined) =>
  new AbstractFieldDateWithTextValue(
    {
      ...AbstractFilterFormController.getRandomConstructorProps({ key: '1', formOptions: { type: 'date' } }),
      storeProps: { timeRange: { start }, mainUserTimeZone: mainUserInfoStore.timezone },
    },
    { external_id: 'date_next_contact' },
  );
