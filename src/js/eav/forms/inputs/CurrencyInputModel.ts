import { formatMoneyToString, keepAmountChars } from '@/utils/amount';
import { AbstractTextInputWithModelModel, type TextInputModelProps } from './AbstractTextInputWithModelModel';

const shaped = (text: string) => formatMoneyToString(keepAmountChars(text));

/** An amount with at most two decimals. */
export class CurrencyInputModel extends AbstractTextInputWithModelModel {
  constructor(props: TextInputModelProps = {}) {
    super({
      ...props,
      // Amounts from a database always have kopecks, even if these are 0.
      value: shaped(props.value ?? '').replace(/\.0+$/, ''),
      otherProps: { ...props, keyboardType: 'numeric' },
    });
  }

  override onChangeText(text: string) {
    this.value = shaped(text);
  }

  override getClone(): CurrencyInputModel {
    return new CurrencyInputModel(this.getCloneProps());
  }
}
