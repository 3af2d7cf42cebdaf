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

/** Keeps what is typed: "1," is on its way to a number. */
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

// The panel has the field's own grey.
const styles = StyleSheet.create({ field: { backgroundColor: ColorTheme.WHITE } });
