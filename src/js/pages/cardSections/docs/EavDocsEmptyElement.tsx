import { StyleSheet, View } from 'react-native';
import { SvgImageHint } from '@/base/illustrations';
import { Text } from '@/base/text';
import { useWindowSize } from '@/platform/window';
import { Color, ColorTheme, FontStylesInter, Typography } from '@/theme';

const Words = () => (
  <View style={styles.words}>
    <Text style={styles.title}>Нет связанных файлов</Text>
    <Text style={styles.description}>
      {'Добавьте необходимые вам файлы.\nРекомендуемый размер файла не более '}
      <Text style={FontStylesInter.Bold}>60мб</Text>
    </Text>
  </View>
);

const styles = StyleSheet.create({
  words: { marginTop: 16, rowGap: 8 },
  title: { ...Typography.title.m, textAlign: 'center', color: ColorTheme.BLACK },
  description: { ...Typography.paragraph.s, textAlign: 'center', color: Color.text.secondary },
});

export const EavDocsEmptyElement = () => (
  <SvgImageHint imageName="EmptyFiles" CustomText={Words} style={{ height: useWindowSize().width }} />
);
