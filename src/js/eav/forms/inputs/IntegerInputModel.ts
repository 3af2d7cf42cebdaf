import { formatIntegerValues, keepAmountChars, lostFirstDigits, wholeWithMark } from '@/utils/amount';
import { numberToPrettyString } from '@/utils/numbers';
import { AbstractTextInputWithModelModel, type TextInputModelProps } from './AbstractTextInputWithModelModel';

const shaped = (text: string) => formatIntegerValues(keepAmountChars(text));

export class IntegerInputModel extends AbstractTextInputWithModelModel {
  private readonly delimiter: string;

  constructor(props: TextInputModelProps = {}) {
    super({
      ...props,
      value: shaped(props.value ?? '').replaceAll(' ', props.delimiter ?? ' '),
      otherProps: { ...props, keyboardType: 'number-pad' },
    });
    this.delimiter = props.delimiter ?? ' ';
  }

  override onChangeText(text: string) {
    const marked = wholeWithMark(this.value, text);
    if (marked !== undefined) {
      this.value = marked;
      return;
    }
    const grouped = lostFirstDigits(this.value, text)
      ? numberToPrettyString(keepAmountChars(text))
      : shaped(text);
    this.value = grouped.replaceAll(' ', this.delimiter);
  }

  override getClone(): IntegerInputModel {
    return new IntegerInputModel(this.getCloneProps());
  }
}
