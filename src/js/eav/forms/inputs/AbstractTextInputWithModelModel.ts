import { action, makeObservable, observable } from 'mobx';

export interface TextInputModelProps {
  value?: string;
  placeholder?: string;
  editable?: boolean;
  maxLength?: number;
  /** The character between the thousands of a whole number; by default a space. */
  delimiter?: string;
  /** Further settings of the text input. */
  otherProps?: Record<string, unknown>;
}

/** The text behind one single-line input. Derived models shape it on every change. */
export class AbstractTextInputWithModelModel {
  value: string;
  editable: boolean;
  readonly placeholder: string;
  readonly maxLength: number;
  readonly otherProps: Record<string, unknown>;

  constructor({ value, placeholder, editable, maxLength, otherProps }: TextInputModelProps = {}) {
    this.value = value ?? '';
    this.placeholder = placeholder ?? 'Не заполнено';
    this.editable = editable ?? true;
    this.maxLength = maxLength || 21;
    this.otherProps = { ...otherProps, returnKeyType: 'done' };
    makeObservable(this, {
      value: observable,
      editable: observable,
      onChangeText: action.bound,
      setEditable: action,
      clear: action,
    });
  }

  onChangeText(text: string) {
    this.value = text;
  }

  setEditable(editable: boolean) {
    this.editable = editable;
  }

  clear() {
    this.value = '';
  }

  /** The derived models take all of their settings for the input as well. Their clones are editable. */
  protected getCloneProps(): TextInputModelProps {
    const { otherProps, value, placeholder, maxLength } = this;
    return { ...otherProps, value, placeholder, maxLength, editable: true };
  }

  getClone(): AbstractTextInputWithModelModel {
    return new AbstractTextInputWithModelModel(this);
  }
}
