import { action, computed, makeObservable, observable } from 'mobx';
import { Platform, type TextInputProps } from 'react-native';
import type { TextInput } from '@/base/text';
import { insertedText } from '@/utils/strings';
import type { TimeStore } from '@/utils/time';
import { maskText, withZeros } from './maskText';

/**
 * The text of an input for one half of a point in time: the day or the time of day. During typing the input
 * shows its own text. When that is complete or the input is left, it shows the store's value again.
 */
export abstract class PointInputModel {
  isFocused = false;
  private typed: string | undefined = undefined;
  private input: TextInput | null = null;
  readonly additionalTextInputProps: TextInputProps;

  constructor(
    protected readonly timeStore: TimeStore,
    private readonly mask: string,
    private readonly pattern: string,
    textInputProps: TextInputProps,
  ) {
    this.additionalTextInputProps = { selectTextOnFocus: Platform.OS !== 'web', ...textInputProps };
    makeObservable<this, 'typed'>(this, {
      isFocused: observable,
      typed: observable,
      value: computed,
      focus: action.bound,
      unFocus: action.bound,
      onFocus: action.bound,
      onBlur: action.bound,
      clear: action.bound,
      onChangeText: action.bound,
    });
  }

  /** Converts other formats, such as that of a pasted text, to the order of the mask. */
  protected inOrder(text: string): string {
    return text;
  }

  /** Writes the typed digits to the store, clamped to the nearest valid value. */
  protected abstract write(digits: string): void;

  get value(): string {
    return this.typed ?? this.timeStore.getText(this.pattern, '');
  }

  /** If the model gets the focus before its input is drawn, the input takes the focus when it appears. */
  readonly ref = (input: TextInput | null) => {
    this.input = input;
    if (input && this.isFocused) input.focus();
  };

  focus() {
    this.isFocused = true;
    this.input?.focus();
    this.selectAll();
  }

  unFocus() {
    this.onBlur();
    this.input?.blur();
  }

  onFocus() {
    this.isFocused = true;
    // A tap places the caret after this event. What the user has typed by then must not be selected.
    setTimeout(() => this.isFocused && this.typed === undefined && this.selectAll());
  }

  onBlur() {
    if (this.typed !== undefined) this.write(this.typed.replace(/\D/g, ''));
    this.typed = undefined;
    this.isFocused = false;
  }

  clear() {
    this.typed = this.isFocused ? '' : undefined;
  }

  /** For browsers, whose own selection comes too late for the next digit. Native inputs select the text. */
  private selectAll() {
    (this.input as { select?: () => void } | null)?.select?.();
  }

  /** True when the text has just become complete. */
  onChangeText(text: string): boolean {
    const before = this.value;
    // A full input has no room for more digits: new ones replace its text, wherever the caret is.
    const isFull = before.length === this.mask.replace(/[[\]]/g, '').length;
    const added = isFull ? insertedText(before, text) : undefined;
    const masked =
      added === undefined
        ? maskText(this.mask, withZeros(this.inOrder(text), before), before)
        : maskText(this.mask, withZeros(this.inOrder(added)));
    this.typed = masked.text;
    if (!masked.complete || masked.text === before) return false;
    this.write(masked.text.replace(/\D/g, ''));
    this.typed = undefined;
    return true;
  }
}
