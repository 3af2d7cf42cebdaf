import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import { BorderRadius, ColorTheme, DEFAULT_SPACING, GlobalStyles, Typography } from '@/theme';

interface Props {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The white background on which a card shows a field or a group of them. */
export const FieldCard = ({ title, titleStyle, style, children }: Props) => (
  <View style={[styles.card, style]}>
    {title ? <Text style={[styles.title, titleStyle]}>{title}</Text> : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    rowGap: DEFAULT_SPACING * 2,
    padding: DEFAULT_SPACING * 4,
    borderRadius: BorderRadius.Medium,
    backgroundColor: ColorTheme.WHITE,
    ...GlobalStyles.CardShadow,
  },
  title: { ...Typography.title.m, color: ColorTheme.BLACK },
});
