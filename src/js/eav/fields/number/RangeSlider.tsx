import { observer } from 'mobx-react-lite';
import { Platform, StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import { Slider } from '@/components/slider';
import type { AbstractFieldNumberFormController } from '@/eav/forms';
import { Color, ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props {
  controller: AbstractFieldNumberFormController;
  min: number;
  max: number;
}

/** A separate observer, so that a key redraws it and not the field. */
export const RangeSlider = observer(function RangeSlider({ controller, min, max }: Props) {
  return (
    <View>
      <Slider
        aria-label={controller.title}
        value={controller.getNumber()}
        min={min}
        max={max}
        step={1}
        width="100%"
        trackSize={4}
        thumbRadius={10}
        thumbTintColor={Platform.OS === 'android' ? ColorTheme.BLUE_700 : ColorTheme.WHITE}
        upperTrackColor={Color.background.secondary}
        disabled={!controller.editable}
        onChange={(value) => controller.store.model.onChangeText(String(value))}
      />
      <View style={styles.ends}>
        <Text style={styles.end}>{min}</Text>
        <Text style={styles.end}>{max}</Text>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  end: { ...FontStylesInter.Regular, ...FontSizeStyles['13_16'], color: ColorTheme.ICON_SECONDARY },
});
