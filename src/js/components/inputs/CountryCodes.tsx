import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { HitArea } from '@/base/appearance';
import { Text } from '@/base/text';
import { drawsFlags } from '@/platform/emoji';
import { toActionSheetModalize } from '@/services/sheets';
import { Color, ColorTheme, FontSizeStyles, Typography } from '@/theme';
import { COUNTRY_IDS_MAP, lettersOfFlag, type PhoneCode } from '@/utils/countries';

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
  const flag = countryCode && COUNTRY_IDS_MAP.get(countryCode.id)?.icon;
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
      {flag && !drawsFlags() ? (
        <Text style={[props.iconStyle, styles.letters]}>{lettersOfFlag(flag)}</Text>
      ) : (
        <Text style={[styles.flag, props.iconStyle]}>{flag ?? '🏁'}</Text>
      )}
      {separatorVisible ? <View style={styles.separator} /> : null}
      {props.children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  flag: { ...FontSizeStyles['16_24'], color: ColorTheme.BLACK },
  letters: { ...Typography.label.xl, color: Color.text.secondary },
  separator: { width: 1, alignSelf: 'stretch', marginHorizontal: 8, backgroundColor: ColorTheme.BLACK_0_8 },
});
