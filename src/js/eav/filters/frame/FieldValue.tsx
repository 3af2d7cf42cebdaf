import { StyleSheet, type TextProps } from 'react-native';
import { Text } from '@/base/text';
import type { AbstractFilterFormController } from '@/eav/forms';
import { GlobalStyles } from '@/theme';

interface Props extends TextProps {
  text?: string;
  placeholder?: string;
}

/** The text of a field's value, or the placeholder. */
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
 * The props for the cell of a field whose value is chosen after a press. The title is shown only above a
 * value, with a link to remove the value if `clear` is given.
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
