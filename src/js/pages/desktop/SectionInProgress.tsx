import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { SvgImage } from '@/base/illustrations';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

/** The root of a tab that has nothing to show yet. */
export function SectionInProgress({ title }: { title: string }) {
  return (
    <SafeAreaView edges={['top']} style={styles.page}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={styles.content}>
        <SvgImage name="EmptyDocs" />
        <Text style={styles.text}>Данный раздел еще не готов</Text>
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['16_24'], color: ColorTheme.BLACK, padding: 16 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', rowGap: 16, padding: 16 },
  text: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['16_24'],
    color: ColorTheme.BLACK,
    textAlign: 'center',
  },
});
