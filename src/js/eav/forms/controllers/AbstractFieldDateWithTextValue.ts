import { action, makeObservable, observable } from 'mobx';
import type { FieldEntity } from '../entity';
import type { FieldViewName } from '../fieldViews';
import type { FormProps } from '../formProps';
import { FormDateTimeRangeStore, type IDateValue } from '../values/DateTimeRangeStore';
import { dateForBody } from './AbstractFieldDateFormController';
import { AbstractFilterFormController } from './AbstractFilterFormController';

interface DateWithTextProps {
  formProps: FormProps;
  storeProps: IDateValue;
  Component?: FieldViewName;
}

const makeStore = ({ timeRange, mainUserTimeZone }: IDateValue) =>
  new FormDateTimeRangeStore({ timeRange, userTimeZone: mainUserTimeZone });

/** The date of the next contact, which is set only together with the result of the last one. */
export class AbstractFieldDateWithTextValue extends AbstractFilterFormController<FormDateTimeRangeStore> {
  readonly minLength = 15;
  textProps: { external_id: string; value: string | null };
  initData: IDateValue;

  constructor(
    { formProps, storeProps, Component }: DateWithTextProps,
    { external_id }: { external_id: string },
  ) {
    super({ formProps }, makeStore(storeProps));
    this.textProps = { external_id, value: '' };
    this.initData = this.store.getIDateValue;
    this.Component = Component;
    makeObservable(this, { textProps: observable.ref, setTextValue: action.bound });
  }

  get mainUserTimeZone(): string {
    return this.store.userTimeZone;
  }

  override get selected(): boolean {
    return this.store.selected && (this.textProps.value ?? '').length >= this.minLength;
  }

  setTextValue(value: string) {
    this.textProps = { ...this.textProps, value };
  }

  /** The text is no part of the snapshot: once typed, it stays a change. */
  override checkDidChange(): boolean {
    const start = (range: IDateValue['timeRange']) => range?.start?.valueOf();
    return Boolean(this.textProps.value) || start(this.initData.timeRange) !== start(this.store.timeRange);
  }

  override toInitData() {
    this.store = makeStore(this.initData);
    this.textProps = { ...this.textProps, value: null };
  }

  override applyChangesToInit() {
    this.initData = this.store.getIDateValue;
  }

  override getEntityForCreate(): FieldEntity[] {
    const { external_id, value } = this.textProps;
    return [
      { type: this.fieldOptions.external_id, value: dateForBody(this.store.timeRange.start) },
      { type: external_id, value },
    ];
  }

  override getClone(): AbstractFieldDateWithTextValue {
    const { store, Component, textProps } = this;
    const formProps = this.getFormProps();
    return new AbstractFieldDateWithTextValue(
      { formProps, storeProps: store.getIDateValue, Component },
      textProps,
    );
  }
}
