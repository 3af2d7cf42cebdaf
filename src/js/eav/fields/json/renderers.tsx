import { StyleSheet } from 'react-native';
import { CheckBoxCell } from '@/base/checkBox';
import { Text } from '@/base/text';
import type { JsonItem } from '@/eav/forms';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter, GlobalStyles } from '@/theme';
import { RelationChips } from '../relation/RelationChips';

/** A value in the picker; the row around it takes the press. */
export const renderJsonModalizeItem = ({ item, selected }: { item: JsonItem; selected: boolean }) => {
  const { title, subTitle } = item.modalizeItem;
  return (
    <CheckBoxCell
      pressable={false}
      selected={selected}
      title={{ text: title, style: styles.title }}
      style={GlobalStyles.TextWrapper}
    >
      {subTitle ? <Text style={styles.subTitle}>{subTitle}</Text> : null}
    </CheckBoxCell>
  );
};

export const renderJsonModalizeSelectedItem = (item: JsonItem) => (
  <RelationChips key={JSON.stringify(item.data)} title={item.modalizeItem.title} />
);

const styles = StyleSheet.create({
  title: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['15_20'],
    flexShrink: 1,
    color: ColorTheme.BLACK,
  },
  subTitle: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['12_16'],
    marginLeft: DEFAULT_SPACING,
    color: ColorTheme.DARK_GREY,
  },
});
