import { formatPhoneNumber, PHONE_INPUT_LENGTH } from '@/utils/phoneInput';
import { AbstractTextInputWithModelModel, type TextInputModelProps } from './AbstractTextInputWithModelModel';

export class PhoneInputModel extends AbstractTextInputWithModelModel {
  constructor(props: TextInputModelProps = {}) {
    super({
      ...props,
      value: formatPhoneNumber(props.value ?? ''),
      maxLength: props.maxLength || PHONE_INPUT_LENGTH,
      otherProps: { ...props, keyboardType: 'number-pad' },
    });
  }

  override onChangeText(text: string) {
    this.value = formatPhoneNumber(text);
  }

  override getClone(): PhoneInputModel {
    return new PhoneInputModel(this.getCloneProps());
  }
}
