import type { ReactNode } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { HitArea } from '@/base/appearance';
import { toActionSheetModalize } from '@/services/sheets';
import { ColorTheme, FontSizeStyles } from '@/theme';
import { COUNTRY_IDS_MAP } from '@/utils/countries';
import type { PhoneCode } from './phoneTypes';

interface Props {
  countryCode?: PhoneCode;
  fromCountryCodes: readonly PhoneCode[];
  onChangeCountryCode: (code: PhoneCode) => void;
  children?: ReactNode;
  separatorVisible?: boolean;
  editable?: boolean;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
}

/** A country's flag; a press offers the other countries of a phone. */
export function CountryCodes({ countryCode, separatorVisible = true, editable = true, ...props }: Props) {
  const choose = () =>
    toActionSheetModalize({
      sections: [
        {
          key: '0',
          data: props.fromCountryCodes.map(({ id, country }) => ({ key: id, title: country?.title ?? id })),
        },
      ],
      selectedKeys: new Set(countryCode && [countryCode.id]),
      onKeySelected: (key) => {
        const chosen = props.fromCountryCodes.find(({ id }) => id === key);
        if (chosen) props.onChangeCountryCode(chosen);
      },
    });
  return (
    <Pressable
      role="button"
      aria-label={`Код страны ${countryCode?.id ?? ''}`}
      disabled={!editable}
      style={[styles.row, props.style]}
      onPress={choose}
    >
      {editable && <HitArea />}
      <Text style={[styles.flag, props.iconStyle]}>
        {(countryCode && COUNTRY_IDS_MAP.get(countryCode.id)?.icon) ?? '🏁'}
      </Text>
      {separatorVisible ? <View style={styles.separator} /> : null}
      {props.children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  flag: { ...FontSizeStyles['16_24'], color: ColorTheme.BLACK },
  separator: { width: 1, alignSelf: 'stretch', marginHorizontal: 8, backgroundColor: ColorTheme.BLACK_0_8 },
});
