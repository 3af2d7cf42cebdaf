import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { storyOf } from '@/base/story';
import { Text } from '@/base/text';
import { MarkerBadge } from '@/components/markerBadge';
import { BorderRadius, ColorTheme, Typography } from '@/theme';

const rows = Array.from({ length: 1000 }, (_, index) => index);

/** A row as heavy to render as a bid's, without any logic: the baseline for measuring lists. */
const Row = ({ index }: { index: number }) => (
  <View style={styles.card}>
    <View style={styles.tag}>
      <Text style={styles.small}>Первый контакт</Text>
      <SvgIcon name="Information" width={20} height={20} Stroke={ColorTheme.ACCENT_PRIMARY} />
    </View>
    <Text style={styles.title}>Константинопольская Александра {index}</Text>
    <Text style={styles.small}>+79161234567</Text>
    {index % 3 === 0 && (
      <View style={[styles.row, styles.object]}>
        <SvgIcon name="Building" Stroke={ColorTheme.ICON_ACCENT} />
        <View>
          <Text style={styles.small}>ул. Большая Академическая, 24к2</Text>
          <Text style={styles.small}>2-комн. кв., 54,3 м², 7/17 эт.</Text>
        </View>
      </View>
    )}
    <View style={styles.row}>
      <View style={styles.button}>
        <Text style={styles.small}>Позвонить</Text>
      </View>
      <View style={styles.button}>
        <Text style={styles.small}>Результат</Text>
      </View>
    </View>
    {index % 3 === 1 && <MarkerBadge color={ColorTheme.PURPLE_BASE} />}
  </View>
);

export default storyOf('Components', 'PlainList', () => (
  <View style={styles.list}>
    <FlashList data={rows} keyExtractor={String} renderItem={({ item }) => <Row index={item} />} />
  </View>
));

const styles = StyleSheet.create({
  list: { height: 700, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  card: {
    margin: 4,
    padding: 16,
    borderRadius: BorderRadius.Large,
    backgroundColor: ColorTheme.WHITE,
  },
  tag: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    marginBottom: 8,
    padding: 2,
    borderWidth: 1,
    borderRadius: 4,
  },
  title: Typography.paragraph.m,
  small: Typography.paragraph.s,
  row: { flexDirection: 'row', columnGap: 8, marginTop: 12 },
  object: { padding: 12, borderRadius: 8, backgroundColor: ColorTheme.BLACK_0_04 },
  button: { flex: 1, alignItems: 'center', padding: 10, backgroundColor: ColorTheme.BLUE_50 },
});
