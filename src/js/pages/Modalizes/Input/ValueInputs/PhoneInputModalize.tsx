import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { AppearancePressable } from '@/base/appearance';
import { PhoneTextInput } from '@/components/inputs';
import { PhoneValue } from '@/eav/forms';
import type { PhoneInputs } from '@/eav/sheets';
import { useAbstractValueModalize } from './useAbstractValueModalize';
import { ValueInputSheet } from './ValueInputSheet';

/** Asks for a phone number with its country. */
export default observer(function PhoneInputModalize(props: PhoneInputs) {
  const sheet = useAbstractValueModalize(props);
  const [phone] = useState(() => new PhoneValue(props.initValue));
  const clear = () => {
    phone.setCode(PhoneValue.defaultPhoneCode);
    phone.clear();
  };
  return (
    <ValueInputSheet
      sheet={sheet}
      title={props.title}
      disabled={props.required && phone.isEmpty}
      onApply={() => props.onApply(phone)}
    >
      <PhoneTextInput
        model={phone}
        countryCode={phone.code}
        fromCountryCodes={props.fromCountryCodes}
        onChangeCountryCode={phone.setCode}
        textInputProps={{ 'aria-label': 'Номер телефона' }}
        containerStyle={wide}
      />
      {phone.selected ? (
        <AppearancePressable
          stateAppearancesType="icon_blue"
          Icon={{ name: 'CloseSquare' }}
          aria-label="Очистить номер"
          onPress={clear}
        />
      ) : null}
    </ValueInputSheet>
  );
});

const wide = { flex: 1 };
