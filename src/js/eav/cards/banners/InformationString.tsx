import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import { AbstractFieldPhoneFormController, type AbstractFilterFormController } from '@/eav/forms';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props {
  controller: Pick<AbstractFilterFormController, 'title' | 'selected' | 'text'>;
  style?: StyleProp<ViewStyle>;
}

/** A field that is only read: its title at the left, its value at the right. */
export const InformationString = observer(function InformationString({ controller, style }: Props) {
  const text = controller.selected ? controller.text?.trim() : '—';
  const isPhone = controller instanceof AbstractFieldPhoneFormController;
  return (
    <View style={[styles.row, style]}>
      <Text numberOfLines={1} style={[styles.half, styles.title]}>
        {controller.title}
      </Text>
      <Text numberOfLines={3} style={[styles.half, styles.value, isPhone && styles.phones]}>
        {isPhone ? text?.replaceAll(', ', ',\n') : text}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { paddingVertical: 4, flexDirection: 'row', alignItems: 'center' },
  half: { width: '50%', ...FontStylesInter.Regular, ...FontSizeStyles['14_20'] },
  title: { flexShrink: 1, color: ColorTheme.DARK_GREY },
  value: { color: ColorTheme.BLACK, textAlign: 'right' },
  // Half of a narrow screen is too little for a number: each gets a line, and takes its room from the title.
  phones: { width: 'auto', minWidth: '50%', flexShrink: 0 },
});
