import { action, makeObservable, observable } from 'mobx';
import { DebounceConstants, type Debounced, debounce } from '@/utils/debounce';

export interface DebouncedInputOptions {
  value?: string;
  /** How long typing has to pause, in milliseconds. */
  delay?: number;
  placeholder?: string;
}

/** A typed text and its debounced value, which is the one searched for. */
export class DebouncedInputModel {
  value: string;
  debouncedValue: string;
  readonly delay: number;
  readonly placeholder: string;
  readonly handler: Debounced<[text: string]>;

  constructor({
    value = '',
    delay = DebounceConstants.textInput,
    placeholder = '',
  }: DebouncedInputOptions = {}) {
    this.value = value;
    this.debouncedValue = value;
    this.delay = delay;
    this.placeholder = placeholder;
    makeObservable(this, {
      value: observable,
      debouncedValue: observable,
      onChangeText: action.bound,
      setDebouncedValue: action.bound,
    });
    this.handler = debounce(this.setDebouncedValue, delay);
  }

  onChangeText(text: string) {
    this.handler(text);
    this.value = text;
  }

  setDebouncedValue(text: string) {
    this.debouncedValue = text;
  }

  readonly clear = () => this.onChangeText('');
}
