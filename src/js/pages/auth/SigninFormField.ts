import { action, computed, makeObservable, observable } from 'mobx';
import type { Rule } from './rules';

interface CustomError {
  /** False for an error that may not occur again with the same text. */
  blocks?: boolean;
}

/** One field of the sign-in form. It shows errors only after the user has left it. */
export class SigninFormField {
  value = '';
  needValidate = false;
  /** An error from outside the form's own rules, such as the platform's. */
  customErrorMessage = '';
  private customErrorBlocks = false;

  constructor(readonly validationSchema: readonly Rule[] = []) {
    makeObservable<this, 'customErrorBlocks' | 'ruleMessage'>(this, {
      value: observable,
      needValidate: observable,
      customErrorMessage: observable,
      customErrorBlocks: observable,
      ruleMessage: computed,
      errorMessage: computed,
      blocksForm: computed,
      setValue: action.bound,
      setValidationNeed: action.bound,
      setCustomErrorMessage: action.bound,
    });
  }

  private get ruleMessage() {
    if (!this.needValidate) return undefined;
    for (const rule of this.validationSchema) {
      const message = rule(this.value);
      if (message) return message;
    }
    return undefined;
  }

  get errorMessage(): string | undefined {
    if (!this.needValidate || this.validationSchema.length === 0) return undefined;
    return this.ruleMessage ?? this.customErrorMessage;
  }

  get blocksForm() {
    return Boolean(this.ruleMessage ?? (this.customErrorBlocks && this.errorMessage));
  }

  setValue(value: string) {
    this.value = value;
  }

  setValidationNeed(needValidate: boolean) {
    this.needValidate = needValidate;
  }

  setCustomErrorMessage(message: string, { blocks = true }: CustomError = {}) {
    this.customErrorMessage = message;
    this.customErrorBlocks = blocks;
  }
}
