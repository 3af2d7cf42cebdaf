import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BasicTextInput } from '@/base/inputs';
import type { EKnobType, KnobModel } from '@/base/story';
import { ColorTheme } from '@/theme';

export const StoryBookTextKnob = observer(function StoryBookTextKnob({
  model,
}: {
  model: KnobModel<EKnobType.STRING>;
}) {
  return (
    <BasicTextInput
      placeholder={model.title}
      value={model.value}
      onChangeText={model.onChange}
      contentStyle={styles.field}
    />
  );
});

/** Keeps the typed text, which may be no number yet, such as "1,". */
export const StoryBookNumberKnob = observer(function StoryBookNumberKnob({
  model,
}: {
  model: KnobModel<EKnobType.NUMBER>;
}) {
  const [text, setText] = useState(String(model.value));
  const edit = (typed: string) => {
    setText(typed);
    const number = Number(typed.replace(',', '.'));
    if (typed.trim() && !Number.isNaN(number)) model.onChange(number);
  };
  return (
    <BasicTextInput
      placeholder={model.title}
      value={text}
      onChangeText={edit}
      TextInputProps={{ inputMode: 'decimal' }}
      contentStyle={styles.field}
    />
  );
});

// White, since the panel has the same grey as a field.
const styles = StyleSheet.create({ field: { backgroundColor: ColorTheme.WHITE } });
