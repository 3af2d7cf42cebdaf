import { StyleSheet } from 'react-native';
import { CheckBoxCell } from '@/base/checkBox';
import { RelationChips } from '@/eav/fields/relation';
import { type ChoiceItem, choiceKey } from '@/eav/forms';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props {
  item: ChoiceItem;
  selected: boolean;
  /** Absent where the picker's own row takes the press. */
  onPress?: () => void;
}

const titleOf = ({ text, title }: ChoiceItem) => text ?? title;

/** An option in a picker. */
export const renderModalizeItem = ({ item, selected, onPress }: Props) => (
  <CheckBoxCell
    pressable={onPress !== undefined}
    selected={selected}
    title={{ text: titleOf(item), style: styles.title }}
    style={onPress && styles.row}
    onPress={onPress}
  />
);

/** An option among those that are chosen in a picker. */
export const renderModalizeSelectedItems = (item: ChoiceItem) => (
  <RelationChips key={choiceKey(item)} title={titleOf(item)} />
);

const styles = StyleSheet.create({
  title: { ...FontStylesInter.Regular, ...FontSizeStyles['15_20'], color: ColorTheme.BLACK },
  row: { paddingVertical: 12, paddingHorizontal: 16 },
});
