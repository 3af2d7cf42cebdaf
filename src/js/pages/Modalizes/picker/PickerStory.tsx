import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { knobs } from '@/base/story';
import { Text } from '@/base/text';
import type { PickerFormOptions } from '@/eav/sheets';
import { ColorTheme, Typography } from '@/theme';

interface Props {
  open: (print: (answer: unknown) => void, formOptions: PickerFormOptions) => void;
  children?: ReactNode;
}

/** Opens a picker in the catalogue and prints the arguments of its callback. */
export function PickerStory({ open, children }: Props) {
  const [answer, setAnswer] = useState<unknown>();
  const required = knobs.boolean('Обязательно', false);
  const formOptions = {
    multiple: knobs.boolean('Несколько', true),
    required,
    needToCheckBeforeEditRequiredBeforeUpdate: required,
  };
  return (
    <View style={styles.page}>
      <MainButton
        title="Выбрать"
        appearanceType="button"
        sizeAppearanceType="button"
        size="medium"
        onPress={() => open(setAnswer, formOptions)}
      />
      <Text aria-label="Ответ" style={styles.answer}>
        {answer === undefined ? 'Ответа еще нет' : JSON.stringify(answer)}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, rowGap: 16 },
  answer: { ...Typography.paragraph.s, color: ColorTheme.BLACK },
});
