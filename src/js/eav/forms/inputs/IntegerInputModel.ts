import { formatIntegerValues, keepAmountChars, lostFirstDigits } from '@/utils/amount';
import { numberToPrettyString } from '@/utils/numbers';
import { AbstractTextInputWithModelModel, type TextInputModelProps } from './AbstractTextInputWithModelModel';

const shaped = (text: string) => formatIntegerValues(keepAmountChars(text));

/** A whole number. */
export class IntegerInputModel extends AbstractTextInputWithModelModel {
  constructor(props: TextInputModelProps = {}) {
    super({
      ...props,
      value: shaped(props.value ?? ''),
      otherProps: { ...props, keyboardType: 'number-pad' },
    });
  }

  override onChangeText(text: string) {
    this.value = lostFirstDigits(this.value, text)
      ? numberToPrettyString(keepAmountChars(text))
      : shaped(text);
  }

  override getClone(): IntegerInputModel {
    return new IntegerInputModel(this.getCloneProps());
  }
}
