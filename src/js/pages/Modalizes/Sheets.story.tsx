import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { MainButton } from '@/base/buttons';
import { ScrollView } from '@/base/scrolling';
import { storyOf } from '@/base/story';
import { Text } from '@/base/text';
import { ColorTheme, Typography } from '@/theme';
import { sheetSamples } from './sheetSamples';

/** Opens each sheet and prints the arguments of its callback. */
function Sheets() {
  const [answers, setAnswers] = useState<string[]>([]);
  const print = (sheet: string) => (answer: unknown) =>
    setAnswers((before) => [`${sheet}: ${JSON.stringify(answer)}`, ...before]);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text role="log" aria-label="Ответы" style={styles.answers}>
        {answers.join('\n') || 'Ответов еще нет'}
      </Text>
      {Object.entries(sheetSamples).map(([name, open]) => (
        <MainButton
          key={name}
          title={name}
          appearanceType="link_button_gray"
          sizeAppearanceType="button"
          size="medium"
          onPress={() => open(print(name))}
        />
      ))}
    </ScrollView>
  );
}

export default storyOf('Components', 'Sheets', Sheets);

const styles = StyleSheet.create({
  page: { padding: 16, rowGap: 8, backgroundColor: ColorTheme.WHITE },
  answers: { ...Typography.paragraph.s, color: ColorTheme.BLACK },
});
