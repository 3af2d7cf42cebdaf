import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { SvgImage } from '@/base/illustrations';
import { Text } from '@/base/text';
import { Skeleton } from '@/components/skeleton';
import { BID_ALIAS } from '@/configs/bid';
import { useEavNavigation } from '@/eav/navigation';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import {
  CreatorFormPanel,
  type CreatorFormPanelModel,
  joinFilters,
  ListViewCarousel,
  ListWidgetWrapper,
  NO_DATA,
  useWidgetLoad,
  WidgetBorderRadius,
  type WidgetProps,
} from '../../widget';
import { allMyOpenBidsPrefilter } from './buckets';
import { MyBidWidgetItem } from './MyBidWidgetItem';
import type { MyBidWidgetModel } from './MyBidWidgetModel';

const GAP = 12;
const HEIGHT = 100;
const SKELETON_WIDTH = 192;

const invitation: CreatorFormPanelModel = {
  alias: BID_ALIAS,
  imageName: 'Laptop',
  title: 'Всё начинается с заявки',
  subtitle: 'Найдите и договоритесь с собственником о продаже его объекта',
};

const MyBidWidgetSkeleton = () => <Skeleton width={SKELETON_WIDTH} height={HEIGHT} />;

const MyBidWidgetAllDone = ({ visible }: { visible: boolean }) =>
  visible && (
    <View style={styles.done}>
      <View style={styles.texts}>
        <Text style={styles.title}>Вы позвонили всем клиентам сегодня!</Text>
        <Text style={styles.advice}>Свяжитесь с остальными или поищите новых</Text>
      </View>
      <SvgImage name="LunchBreak" height={HEIGHT} />
    </View>
  );

export const MyBidWidget = observer(function MyBidWidget({
  ref,
  model,
}: Pick<WidgetProps, 'ref'> & { model: MyBidWidgetModel }) {
  const { toEavList } = useEavNavigation();
  useWidgetLoad(ref, model.loadData);
  if (model.creatorFormPanelVisible) return <CreatorFormPanel model={invitation} />;

  const currentFilter = joinFilters(allMyOpenBidsPrefilter, model.currentRoleFilter);
  return (
    <ListWidgetWrapper
      title={model.title}
      onShowAll={() => toEavList({ app: BID_ALIAS, passProps: { currentFilter } })}
    >
      <ListViewCarousel
        data={model.data}
        keyExtractor={({ type }) => type}
        renderItem={({ item }) => <MyBidWidgetItem model={item} />}
        snapToInterval={GAP}
        gap={GAP}
        loading={model.loading}
        SkeletonComponent={MyBidWidgetSkeleton}
        skeletonStep={SKELETON_WIDTH + GAP}
        ListHeaderComponent={<MyBidWidgetAllDone visible={model.emptyHeaderVisible} />}
        // If there are no bids, the invitation is shown. So this text appears only after a failure.
        emptyText={NO_DATA}
      />
    </ListWidgetWrapper>
  );
});

const styles = StyleSheet.create({
  done: {
    width: 280,
    height: HEIGHT,
    marginRight: GAP,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: WidgetBorderRadius,
    backgroundColor: ColorTheme.TURQUOISE_300,
  },
  texts: { width: 136, rowGap: 4 },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['13_16'], color: ColorTheme.WHITE },
  advice: { ...FontStylesInter.Regular, ...FontSizeStyles['11_14'], color: ColorTheme.WHITE },
});
