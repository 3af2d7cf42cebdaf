import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import type { AppearancePressableProps } from '@/base/appearance';
import { Text } from '@/base/text';
import { ColorTheme, DEFAULT_SPACING, GlobalStyles } from '@/theme';

const sign = (name: 'ChevroneDown' | 'Calendar', size = 20): AppearancePressableProps => ({
  Icon: { name, props: { width: size, height: size, Stroke: ColorTheme.DARK_GREY } },
  pressable: false,
});

/** The icon at the right end of a field's cell. It shows what a press opens. */
export const chevronSign = sign('ChevroneDown');
export const largeChevronSign = sign('ChevroneDown', 24);
export const calendarSign = sign('Calendar');

interface Props {
  /** The text of the value; without one the placeholder is shown. */
  text?: string;
  placeholder?: string;
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
}

/** The text of a value that is chosen, not typed. */
export const FieldValueText = ({ text, placeholder, numberOfLines = 1, style }: Props) => (
  <Text
    numberOfLines={numberOfLines}
    style={[text === undefined ? GlobalStyles.FieldNotSet : [GlobalStyles.FieldText, style], styles.value]}
  >
    {text ?? placeholder}
  </Text>
);

const styles = StyleSheet.create({ value: { ...GlobalStyles.TextWrapper, marginRight: DEFAULT_SPACING } });
