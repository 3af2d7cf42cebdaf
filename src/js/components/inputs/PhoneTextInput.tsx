import { Text } from '@/base/text';
import { GlobalStyles } from '@/theme';
import type { PhoneCode } from '@/utils/countries';
import { CountryCodes } from './CountryCodes';
import { PhoneInput, type PhoneInputProps } from './PhoneInput';

interface Props extends Omit<PhoneInputProps, 'LeftComponent'> {
  countryCode?: PhoneCode;
  fromCountryCodes: readonly PhoneCode[];
  onChangeCountryCode: (code: PhoneCode) => void;
}

/** An input for a phone number, with the country before it. */
export function PhoneTextInput({ countryCode, fromCountryCodes, onChangeCountryCode, ...input }: Props) {
  return (
    <PhoneInput
      {...input}
      LeftComponent={
        <CountryCodes
          countryCode={countryCode}
          fromCountryCodes={fromCountryCodes}
          onChangeCountryCode={onChangeCountryCode}
          editable={input.editable}
        >
          <Text style={GlobalStyles.FieldText}>{`${countryCode?.id ?? ''}  `}</Text>
        </CountryCodes>
      }
    />
  );
}
