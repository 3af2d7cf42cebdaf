import { StyleSheet, type TextProps } from 'react-native';
import { Text } from '@/base/text';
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

type FilterField = Pick<
  AbstractFilterFormController,
  'title' | 'text' | 'selected' | 'appearance' | 'formOptions'
>;

/**
 * The cell of a field that is pressed to choose a value. Its title is above the value alone, with the link that takes
 * the value back where `clear` is given.
 */
export function choiceCell(field: FilterField, clear?: () => void) {
  const { title, text, selected, appearance, formOptions } = field;
  const link = clear && selected ? { ...appearance.header?.clear, onPress: clear } : undefined;
  return {
    'aria-label': selected ? `${title}: ${text}` : title,
    header: { ...appearance.header, clear: link },
    showHeader: selected,
    selected,
    required: formOptions.required,
    editable: formOptions.editable,
  };
}
