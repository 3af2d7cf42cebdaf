import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { EKnobType, KnobModel } from '@/base/story';
import { ColorfulTag, ColorfulTagModel } from '@/components/colorfulTag';
import { ColorTheme, DEFAULT_SPACING } from '@/theme';

const chosen = { backgroundColor: ColorTheme.BLUE_50, textColor: ColorTheme.BLUE_600P };

export const StoryBookArrayItemKnob = observer(function StoryBookArrayItemKnob({
  model,
}: {
  model: KnobModel<EKnobType.ARRAY_ITEM>;
}) {
  if (!model.options) return null;
  return (
    <View style={styles.options}>
      {model.options.map((option, index) => (
        <ColorfulTag
          key={String(option)}
          size="Small"
          model={new ColorfulTagModel({ text: String(option), ...(index === model.value && chosen) })}
          onPress={() => model.onChange(index)}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: DEFAULT_SPACING },
});
