import { computed, makeObservable } from 'mobx';
import { plainAmount } from '@/utils/amount';
import type { AbstractTextInputWithModelModel } from './AbstractTextInputWithModelModel';

/** A text input's model as the value store of a field. */
export class TextFieldWithModelStore {
  readonly model: AbstractTextInputWithModelModel;

  constructor({ model }: { model: AbstractTextInputWithModelModel }) {
    this.model = model;
    // Computed, so that a view that only asks whether there is a number does not re-render on every key.
    makeObservable(this, { selected: computed });
  }

  get value(): string {
    return this.model.value;
  }

  get selected(): boolean {
    return plainAmount(this.value) !== '';
  }

  get selectedSize(): number {
    return this.selected ? 1 : 0;
  }

  get text(): string {
    return this.selected ? this.value : '-';
  }

  setValue(text: string) {
    this.model.onChangeText(text);
  }

  clear() {
    this.model.onChangeText('');
  }

  clearError() {}

  getFilterValue(): string | undefined {
    return this.selected ? this.value : undefined;
  }

  getFilterValues(): string[] {
    return this.selected ? [this.value] : [];
  }

  getClone(): TextFieldWithModelStore {
    return new TextFieldWithModelStore({ model: this.model.getClone() });
  }
}
