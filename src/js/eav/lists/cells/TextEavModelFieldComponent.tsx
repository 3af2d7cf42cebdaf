import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type TextProps, type TextStyle } from 'react-native';
import { Text } from '@/base/text';
import { formatEavField } from '@/eav/model';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import type { FieldRowProps } from './types';

/** A field's value alone. */
export const TextEavModelFieldComponent = observer(function TextEavModelFieldComponent({
  field,
  option,
}: FieldRowProps) {
  const { timezone } = mainUserInfoStore;
  const text = formatEavField({ inputData: { field }, timezone })?.trim();
  if (!text) return null;
  const { style, ...props } = (option.props ?? {}) as TextProps & { style?: StyleProp<TextStyle> };
  return (
    <Text numberOfLines={1} {...props} style={[styles.text, style]}>
      {text}
    </Text>
  );
});

const styles = StyleSheet.create({
  text: { ...FontStylesInter.Medium, ...FontSizeStyles['16_24'], color: ColorTheme.BLACK },
});
