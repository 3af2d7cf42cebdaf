/*
 * Keeps a discount's fixed data together with an observable switch, which offers read to work out
 * their rate.
 */
import { action, makeObservable, observable } from 'mobx';

interface Discount {
  key: string;
  title: string;
  /** Percentage points off the rate. */
  value: number;
  selected?: boolean;
}

/** A discount that the client can accept or refuse. */
export class MortgageProgramDiscountModel implements Discount {
  readonly key: string;
  readonly title: string;
  readonly value: number;
  selected: boolean;

  constructor({ key, title, value, selected = false }: Discount) {
    this.key = key;
    this.title = title;
    this.value = value;
    this.selected = selected;
    makeObservable(this, { selected: observable, toggleSelected: action.bound });
  }

  toggleSelected() {
    this.selected = !this.selected;
  }

  getClone() {
    // The instance itself serves as the constructor's argument, so the copy starts with the
    // current `selected` and is then toggled independently.
    return new MortgageProgramDiscountModel(this);
  }
}
