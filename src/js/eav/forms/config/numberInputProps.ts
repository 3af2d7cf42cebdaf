import type { NumberTextInputProps } from '@/services/sheets';
import { CURRENCY_TEXT_INPUT_PROPS } from '@/utils/amount';
import type { FormProps } from '../formProps';

/** How the number of a field is typed. A year has no thousands: "1988". */
export function numberInputProps({ fieldOptions, formOptions }: FormProps): NumberTextInputProps {
  const props = CURRENCY_TEXT_INPUT_PROPS[formOptions.type as keyof typeof CURRENCY_TEXT_INPUT_PROPS];
  return fieldOptions.external_id.startsWith('year_') ? { ...props, delimiter: '' } : props;
}
