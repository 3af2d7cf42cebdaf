import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { MainButton } from '@/base/buttons';
import { Text } from '@/base/text';
import type { FieldClear } from '@/eav/forms';
import { ColorTheme, FontSizeStyles, FontStylesInter, GlobalStyles } from '@/theme';

export interface FormFieldHeaderProps {
  title?: { text?: ReactNode; style?: StyleProp<TextStyle> };
  clear?: FieldClear & { onPress?: () => void };
  containerStyle?: StyleProp<ViewStyle>;
}

/** A field's title on one line, with the link that empties it. */
export function FormFieldHeader({ title, clear, containerStyle }: FormFieldHeaderProps) {
  return (
    <View style={[styles.row, containerStyle]}>
      <View style={GlobalStyles.TextWrapper}>
        <Text numberOfLines={1} style={[styles.title, title?.style]}>
          {title?.text || ' '}
        </Text>
      </View>
      {clear && (
        <MainButton
          appearanceType="link_blue"
          title={clear.text ?? 'Очистить'}
          style={clear.style}
          textStyle={[styles.clear, clear.textStyle]}
          onPress={clear.onPress}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['12_16'], color: ColorTheme.DARK_GREY },
  clear: { ...FontSizeStyles['12_16'], color: ColorTheme.BLUE_600P },
});
