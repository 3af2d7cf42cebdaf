import { action, computed, makeObservable, observable } from 'mobx';
import { AbstractTextInputWithModelModel, TextFieldWithModelStore } from '@/eav/forms';

interface Options {
  from?: AbstractTextInputWithModelModel;
  to?: AbstractTextInputWithModelModel;
  /** False for one value alone, which is in `from`. */
  multiple?: boolean;
  /** Writes one end in the range's text. */
  parser?: (text: string) => string;
}

/** Two typed ends, either of which may be left open. */
export class TextFieldRangeStore {
  from: TextFieldWithModelStore;
  to: TextFieldWithModelStore;
  readonly multiple: boolean;
  readonly parser: NonNullable<Options['parser']>;

  constructor({ from, to, multiple = true, parser = (text) => text }: Options = {}) {
    this.from = new TextFieldWithModelStore({ model: from ?? new AbstractTextInputWithModelModel() });
    this.to = new TextFieldWithModelStore({ model: to ?? new AbstractTextInputWithModelModel() });
    this.multiple = multiple;
    this.parser = parser;
    makeObservable(this, {
      from: observable.ref,
      to: observable.ref,
      selected: computed,
      selectedSize: computed,
      text: computed,
      clear: action,
    });
  }

  get selected(): boolean {
    return this.from.selected || this.to.selected;
  }

  get selectedSize(): number {
    return this.selected ? 1 : 0;
  }

  get text(): string | undefined {
    if (!this.selected) return undefined;
    const [from, to] = [this.from, this.to].map((end) => (end.selected ? this.parser(end.value) : '...'));
    return `${from} - ${to}`;
  }

  getFilterValue() {
    const from = this.from.getFilterValue();
    return this.multiple ? { from, to: this.to.getFilterValue() } : from;
  }

  getFilterValues() {
    return this.selected ? [this.getFilterValue()] : [];
  }

  clear() {
    this.from.clear();
    this.to.clear();
  }

  getClone(): TextFieldRangeStore {
    const { from, to, multiple, parser } = this;
    return new TextFieldRangeStore({
      from: from.model.getClone(),
      to: to.model.getClone(),
      multiple,
      parser,
    });
  }
}
