import type { FieldEntity } from '../entity';
import type { FieldViewName } from '../fieldViews';
import type { FormProps } from '../formProps';
import { type IMoneyValue, MoneyValue } from '../values/MoneyValue';
import { SelectionFormController, type SelectionKind } from './SelectionFormController';

export interface NumberRange {
  min?: number;
  max?: number;
}

const amounts: SelectionKind<IMoneyValue, MoneyValue> = {
  toItem: (money) => new MoneyValue(money),
  toRecord: ({ value, currency }) => ({ value, currency }),
  getKey: MoneyValue.getKey,
  getTitle: MoneyValue.print,
  getFilterValues: () => [],
  getCloneItem: (money) => money.getClone(),
};

interface MoneyFormProps {
  formProps: FormProps;
  storeProps: { values?: readonly IMoneyValue[] };
  Component?: FieldViewName;
  range?: NumberRange;
}

/** One amount with its currency. */
export class AbstractFieldMoneyFormController extends SelectionFormController<IMoneyValue, MoneyValue> {
  readonly range: NumberRange | undefined;
  /** Until a save, a field that had no value counts as changed only by an amount, not by a currency. */
  private isWithoutValues: boolean;

  constructor({ formProps, storeProps: { values }, Component, range }: MoneyFormProps) {
    super({ formProps, storeProps: { selectedItems: values?.length ? values : [{}] }, Component }, amounts);
    this.range = range;
    this.isWithoutValues = !values;
  }

  override get selectedSize(): number {
    return this.selected ? 1 : 0;
  }

  override get selected(): boolean {
    return this.store.selectedItems[0]?.selected ?? false;
  }

  /** Empties the amount; the row stays to be typed into. */
  override clear() {
    this.store.selectedItems[0]?.clear();
  }

  /** Compared with the amount as first shown, since the input may shorten a stored one. */
  override checkDidChange(): boolean {
    if (this.isWithoutValues) return this.selected;
    const before = this.initData.selectedItems[0];
    return !MoneyValue.isSame(before && new MoneyValue(before), this.store.selectedItems[0]);
  }

  override applyChangesToInit() {
    super.applyChangesToInit();
    this.isWithoutValues = false;
  }

  override getEntityForCreate(_mainUserId?: number, isUpdate = false): FieldEntity | undefined {
    const type = this.fieldOptions.external_id;
    const [money] = this.store.selectedItems;
    if (money?.selected) {
      return {
        type,
        value: { currency_id: money.currency.iso_id, value: MoneyValue.formatString(money.value) },
      };
    }
    return isUpdate && this.initData.selectedItems[0]?.value ? { type, value: null } : undefined;
  }

  override getClone(): AbstractFieldMoneyFormController {
    const { formProps, storeProps, Component } = this.getCloneProps();
    return new AbstractFieldMoneyFormController({
      formProps,
      storeProps: { values: storeProps.selectedItems },
      Component,
    });
  }
}
