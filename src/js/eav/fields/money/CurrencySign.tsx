import { Pressable, type StyleProp, type TextStyle } from 'react-native';
import { HitArea } from '@/base/appearance';
import { Text } from '@/base/text';
import type { Currency } from '@/eav/model';
import { toActionSheetModalize } from '@/services/sheets';
import { GlobalStyles } from '@/theme';

export interface CurrencySignProps {
  currency: Currency;
  fromCurrencyVariants: readonly Currency[];
  onChangeCurrency: (currency: Currency) => void;
  editable?: boolean;
  style?: StyleProp<TextStyle>;
}

/** An amount's currency. A press lets the user choose another one that the field allows. */
export function CurrencySign({ currency, editable = true, style, ...props }: CurrencySignProps) {
  // Without other currencies a press would open an empty sheet.
  const canChoose = editable && props.fromCurrencyVariants.length > 0;
  const choose = () =>
    toActionSheetModalize({
      sections: [
        {
          key: '0',
          data: props.fromCurrencyVariants.map(({ iso_id, title }) => ({
            key: iso_id,
            title: title ?? iso_id,
          })),
        },
      ],
      selectedKeys: new Set([currency.iso_id]),
      onKeySelected: (key) => {
        const chosen = props.fromCurrencyVariants.find(({ iso_id }) => iso_id === key);
        if (chosen) props.onChangeCurrency(chosen);
      },
    });
  return (
    <Pressable
      role="button"
      aria-label={`Валюта: ${currency.title || 'не указана'}`}
      hitSlop={12}
      disabled={!canChoose}
      onPress={choose}
    >
      {canChoose && <HitArea />}
      <Text style={[GlobalStyles.FieldText, style]}>{currency.sign ?? '...'}</Text>
    </Pressable>
  );
}
