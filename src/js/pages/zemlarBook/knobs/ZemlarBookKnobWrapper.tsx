import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { KnobModel } from '@/base/story';
import { Text } from '@/base/text';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter } from '@/theme';
import { getKnobDisplayByType } from './getKnobDisplayByType';

export const ZemlarBookKnobWrapper = observer(function ZemlarBookKnobWrapper({
  model,
}: {
  model: KnobModel;
}) {
  const Knob = useMemo(() => getKnobDisplayByType(model.type), [model.type]);
  return (
    <View>
      <Text style={styles.title}>{model.title}</Text>
      <Knob model={model} />
    </View>
  );
});

const styles = StyleSheet.create({
  title: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['16_24'],
    color: ColorTheme.BLACK,
    marginBottom: DEFAULT_SPACING * 2,
  },
});
