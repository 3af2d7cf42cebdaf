import { toChooseTimeRangeModalize } from '@/services/sheets';
import type { TimeRange } from '@/utils/time';
import type { AbstractFilterFieldDateFormController } from './AbstractFilterFieldDateFormController';

export const chooseTimeRange = (
  { store, title, formOptions }: AbstractFilterFieldDateFormController,
  onChosen: (values: [TimeRange]) => void,
) =>
  toChooseTimeRangeModalize({
    header: { title: title || 'Время' },
    timeRange: store.timeRange,
    userTimeZone: store.userTimeZone,
    formOptions,
    onNewTimeRange: (range) => {
      store.setTimeRange(range);
      onChosen([range]);
    },
  });
