import { ofApplication } from '@/eav/applications';
import type { NumberTextInputProps } from '@/services/sheets';
import { CURRENCY_TEXT_INPUT_PROPS } from '@/utils/amount';
import type { FormProps } from '../formProps';

declare module '@/eav/applications' {
  interface ApplicationConfig {
    /** The fields that hold a year. It has no thousands: "1988". */
    yearFields?: ReadonlySet<string>;
  }
}

export function numberInputProps({ fieldOptions, formOptions }: FormProps): NumberTextInputProps {
  const props = CURRENCY_TEXT_INPUT_PROPS[formOptions.type as keyof typeof CURRENCY_TEXT_INPUT_PROPS];
  const { application_name, external_id } = fieldOptions;
  const isYear = ofApplication(application_name, 'yearFields')?.has(external_id);
  return isYear ? { ...props, delimiter: '' } : props;
}
