import { StyleSheet, Text, type TextProps } from 'react-native';
import type { AbstractFilterFormController } from '@/eav/forms';
import { GlobalStyles } from '@/theme';

interface Props extends TextProps {
  text?: string;
  placeholder?: string;
}

/** The value of a field as text, or what stands in its place. */
export const FieldValue = ({ text, placeholder, style, ...props }: Props) => (
  <Text {...props} style={[text ? GlobalStyles.FieldText : GlobalStyles.FieldNotSet, styles.text, style]}>
    {text || placeholder}
  </Text>
);

const styles = StyleSheet.create({ text: { flexShrink: 1 } });

/** What a screen reader says of a field that is a button. */
export const fieldLabel = ({
  title,
  text,
  selected,
}: Pick<AbstractFilterFormController, 'title' | 'text' | 'selected'>) =>
  selected ? `${title}: ${text}` : title;
