import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { AbstractFilterFormController } from '@/eav/forms';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props {
  controller: Pick<AbstractFilterFormController, 'title' | 'selected' | 'text'>;
  style?: StyleProp<ViewStyle>;
}

/** A field that is only read: its title at the left, its value at the right. */
export const InformationString = observer(function InformationString({ controller, style }: Props) {
  return (
    <View style={[styles.row, style]}>
      <Text numberOfLines={1} style={[styles.half, styles.title]}>
        {controller.title}
      </Text>
      <Text numberOfLines={3} style={[styles.half, styles.value]}>
        {controller.selected ? controller.text?.trim() : '—'}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { paddingVertical: 4, flexDirection: 'row', alignItems: 'center' },
  half: { width: '50%', ...FontStylesInter.Regular, ...FontSizeStyles['14_20'] },
  title: { color: ColorTheme.DARK_GREY },
  value: { color: ColorTheme.BLACK, textAlign: 'right' },
});
