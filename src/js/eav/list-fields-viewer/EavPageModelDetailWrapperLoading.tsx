import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import { TopBar } from '@/base/topBar';
import { Skeleton } from '@/components/skeleton';
import { BorderRadius, ColorTheme, DEFAULT_SPACING } from '@/theme';

type Size = readonly [width: number, height: number];

const Shapes = ({ sizes, inverted }: { sizes: readonly Size[]; inverted?: boolean }) =>
  sizes.map(([width, height], index) => (
    <Skeleton key={index} width={width} height={height} borderRadius={height} inverted={inverted} />
  ));

const WhiteShapes = (props: { sizes: readonly Size[] }) => (
  <View style={styles.row}>
    <Shapes {...props} inverted />
  </View>
);

/** The skeleton of a card that is still loading. */
export const EavPageModelDetailWrapperLoading = () => (
  <View style={styles.page} aria-busy aria-label="Загрузка">
    <TopBar showBack title="Назад" />
    <ScrollView style={styles.content}>
      <View style={styles.band}>
        <View style={[styles.row, styles.apart]}>
          <WhiteShapes sizes={[pill, [74, 18]]} />
          <WhiteShapes sizes={[pill, pill, pill]} />
        </View>
        <WhiteShapes
          sizes={[
            [90, 25],
            [46, 25],
          ]}
        />
        <WhiteShapes sizes={[bar, bar, bar, bar]} />
      </View>
      <View style={[styles.box, styles.picture]}>
        <Shapes sizes={[bar]} />
      </View>
      <View style={styles.box}>
        <Shapes
          sizes={[
            [247, 13],
            [219, 13],
          ]}
        />
        <View style={[styles.row, styles.apart]}>
          <View style={styles.column}>
            <Shapes
              sizes={[
                [94, 17.5],
                [50, 11.38],
              ]}
            />
          </View>
          <Shapes sizes={[pill]} />
        </View>
      </View>
      <View style={[styles.box, styles.info]}>
        <Shapes
          sizes={[
            [123, 20],
            [109, 10],
            [147, 10],
          ]}
        />
      </View>
      <View style={styles.box}>
        <Shapes
          sizes={[
            [275, 13.12],
            [109, 10],
            [147, 10],
          ]}
        />
      </View>
    </ScrollView>
  </View>
);

const pill: Size = [32, 18];
const bar: Size = [66, 12];

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  content: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: DEFAULT_SPACING * 2 },
  column: { rowGap: DEFAULT_SPACING * 2 },
  apart: { justifyContent: 'space-between' },
  band: {
    height: 232,
    // The picture lies over its lower half.
    marginBottom: -232,
    padding: DEFAULT_SPACING * 4,
    rowGap: DEFAULT_SPACING * 4,
    backgroundColor: ColorTheme.LIGHT_GREY,
  },
  box: {
    width: '95%',
    height: 132,
    marginBottom: DEFAULT_SPACING * 2,
    padding: DEFAULT_SPACING * 4,
    rowGap: DEFAULT_SPACING * 3,
    alignSelf: 'center',
    borderWidth: 1,
    borderColor: '#E6E6E6',
    borderRadius: BorderRadius.Default,
    backgroundColor: ColorTheme.WHITE,
  },
  picture: { height: 260, marginTop: '45%', alignItems: 'flex-end', justifyContent: 'flex-end' },
  info: { backgroundColor: ColorTheme.LIGHT_GREY },
});
