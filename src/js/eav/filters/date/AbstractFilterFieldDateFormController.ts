import {
  AbstractFilterFormController,
  type FieldViewName,
  FormDateTimeRangeStore,
  type FormProps,
} from '@/eav/forms';
import type { TimeRange } from '@/utils/time';

interface DateFilterValue {
  mainUserTimeZone: string;
  timeRange: TimeRange;
}

interface Props {
  formProps: FormProps;
  storeProps: DateFilterValue;
  Component?: FieldViewName;
}

/** Finds records by a span of time, open at one end or closed at both. */
export class AbstractFilterFieldDateFormController extends AbstractFilterFormController<FormDateTimeRangeStore> {
  readonly initData: DateFilterValue;
  readonly mainUserTimeZone: string;

  constructor({ formProps, storeProps, Component }: Props) {
    const { mainUserTimeZone, timeRange } = storeProps;
    super({ formProps }, new FormDateTimeRangeStore({ timeRange, userTimeZone: mainUserTimeZone }));
    this.initData = storeProps;
    this.mainUserTimeZone = mainUserTimeZone;
    this.Component = Component;
    this.ChipComponent = 'ChipsDateFilterComponent';
  }

  /** The store counts only ranges with both ends, but a range with one end filters the list, too. */
  override get selectedSize(): number {
    return this.selected ? 1 : 0;
  }

  override getFilterValues() {
    return this.store.getFilterValues();
  }

  override getFilterViewState() {
    return this.selected ? this.store.getFilterValue() : null;
  }

  override toInitData() {
    this.store.setTimeRange(this.initData.timeRange);
  }

  override getClone(): AbstractFilterFieldDateFormController {
    const { mainUserTimeZone, store, Component } = this;
    return new AbstractFilterFieldDateFormController({
      formProps: this.getFormProps(),
      storeProps: { mainUserTimeZone, timeRange: store.timeRange },
      Component,
    });
  }
}
