import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import { Color, ColorTheme, DEFAULT_SPACING, GlobalStyles, Typography } from '@/theme';

/** Shows below a bid's client the recommender's share of the commission. */
export const CvKickerPercentComponent = ({ percent }: { percent: string | undefined }) =>
  Number(percent) ? (
    <View style={styles.row}>
      <Text style={styles.text}>🤝</Text>
      <Text style={[styles.text, GlobalStyles.TextWrapper]}>Передан по рекомендации</Text>
      <Text style={[styles.text, styles.percent]}>{`КВ\u00a0${percent}%`}</Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: DEFAULT_SPACING * 2 },
  text: { ...Typography.paragraph.s, color: Color.text.secondary },
  percent: { flexShrink: 0, color: ColorTheme.BLACK },
});
