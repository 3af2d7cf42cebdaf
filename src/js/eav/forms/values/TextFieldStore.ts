import { action, computed, makeObservable, observable } from 'mobx';
import { ROW_KEY_LENGTH, randomKey } from './randomKey';

export interface ITextValue {
  value: string;
}

type FilterText = (text: string) => unknown;

const trimmedText: FilterText = (text) => text.trim() || undefined;

export class TextFieldStore {
  value: string;
  readonly getFilterValue: FilterText;

  constructor({
    value,
    getFilterValueForFetch,
  }: { value?: string; getFilterValueForFetch?: FilterText } = {}) {
    this.value = value ?? '';
    this.getFilterValue = getFilterValueForFetch ?? trimmedText;
    makeObservable(this, {
      value: observable,
      selected: computed,
      setValue: action.bound,
      clear: action,
    });
  }

  get text(): string {
    return this.value || '-';
  }

  /** Whether there is a text. Spaces count as one. */
  get selected(): boolean {
    return this.value !== '';
  }

  get selectedSize(): number {
    return this.selected ? 1 : 0;
  }

  get getITextValue(): ITextValue {
    return { value: this.value };
  }

  setValue(text: string) {
    this.value = text;
  }

  clear() {
    this.value = '';
  }

  clearError() {}

  getFilterValues(): unknown[] {
    return this.selected ? [this.getFilterValue(this.value)] : [];
  }

  getClone(): TextFieldStore {
    return new TextFieldStore({ value: this.value, getFilterValueForFetch: this.getFilterValue });
  }
}

/** One row of a text field. */
export class TextValue extends TextFieldStore {
  readonly key = randomKey(ROW_KEY_LENGTH);
}
