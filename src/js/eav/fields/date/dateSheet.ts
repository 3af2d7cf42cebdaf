import type { AbstractFilterFormController, FormDateTimeRangeStore } from '@/eav/forms';
import { type TimeRangeInputs, toChooseTimeRangeModalize } from '@/services/sheets';

interface Props extends Pick<TimeRangeInputs, 'onNewTimeRange' | 'onTimeRangeApply'> {
  controller: Pick<AbstractFilterFormController, 'title' | 'formOptions'>;
  value: Pick<FormDateTimeRangeStore, 'timeRange' | 'userTimeZone'>;
  /** If true, an empty date cannot be applied. */
  needToCheckBeforeApply: boolean;
}

/** Asks for one date with its time of day. */
export const chooseDate = ({ controller, value, needToCheckBeforeApply, ...answer }: Props) =>
  toChooseTimeRangeModalize({
    header: { title: controller.title || 'Время' },
    timeRange: value.timeRange,
    userTimeZone: value.userTimeZone,
    formOptions: { ...controller.formOptions, multiple: false, needToCheckBeforeApply },
    ...answer,
  });

/** Whether the date cannot be emptied: only a required field needs one. */
export const insistsOnDate = ({ formOptions }: Pick<AbstractFilterFormController, 'formOptions'>) =>
  formOptions.required && formOptions.needToCheckBeforeEditRequiredBeforeUpdate;
