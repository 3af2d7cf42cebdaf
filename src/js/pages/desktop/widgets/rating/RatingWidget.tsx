import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DefaultCellAppearances, DefaultCellSizeAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { NAVIGATION_COMPONENTS, NavigationService, useComponentId } from '@/services/navigation';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { BorderRadius, Color, ColorTheme, FontSizeStyles, FontStylesInter, Typography } from '@/theme';
import { RatingSymbol } from '../../rating';
import {
  CardPlaceholder,
  ListWidgetWrapper,
  useWidgetLoad,
  type WidgetProps,
  WidgetsCommonStyles,
} from '../../widget';
import { type RatingEntry, RatingWidgetService, scoreChange, type UserRating } from './RatingWidgetService';

/** The user's own places, for every role. */
export const RatingWidget = observer(function RatingWidget({ ref, style }: WidgetProps) {
  const [service] = useState(() => new RatingWidgetService());
  const userId = mainUserInfoStore.id ?? -1;
  useWidgetLoad(
    ref,
    useCallback((quietly) => service.loadData(userId, quietly), [service, userId]),
  );
  const { fetching, userRating } = service;
  return (
    <ListWidgetWrapper title="Мой рейтинг" containerStyle={style}>
      {userRating && !fetching ? <RatingCard rating={userRating} /> : <CardPlaceholder height={230} />}
    </ListWidgetWrapper>
  );
});

function RatingCard({ rating }: { rating: UserRating }) {
  const componentId = useComponentId();
  const { name } = NAVIGATION_COMPONENTS.AgentAndAgentShaftRatingWidget;
  return (
    <View style={[WidgetsCommonStyles.Content, styles.card]}>
      <View style={styles.row}>
        <RatingPlacement rating={rating.place_global} />
        <RatingPlacement rating={rating.place_company} />
      </View>
      <View style={styles.row}>
        <RatingPlacement rating={rating.place_office} />
        <RatingPlacement rating={rating.place_department} />
      </View>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text style={styles.caption}>Мои баллы:</Text>
          <Text style={styles.score}>
            {rating.score.text} <Text style={styles.change}> {scoreChange(rating.score)} (за 2 недели)</Text>
          </Text>
        </View>
        <DefaultCell
          stateAppearances={DefaultCellAppearances.button}
          sizesAppearance={DefaultCellSizeAppearances.button}
          size="small"
          Text={{ title: 'Рейтинг' }}
          Right={<SvgIcon name="ChevronRight" width={20} height={20} Stroke={ColorTheme.WHITE} />}
          onPress={() => componentId && void NavigationService.push(componentId, { name })}
        />
      </View>
    </View>
  );
}

const RatingPlacement = ({ rating: { title, value, old_value } }: { rating: RatingEntry }) => (
  <View style={styles.tile}>
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.caption}>
        {title}
      </Text>
      <Text style={styles.place}>{value}</Text>
    </View>
    <RatingSymbol place={value} old_place={old_value} />
  </View>
);

const styles = StyleSheet.create({
  card: { rowGap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  tile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: BorderRadius.Default,
    backgroundColor: ColorTheme.SUPER_EXTRA_LIGHT_GREY,
  },
  texts: { flex: 1 },
  caption: { ...Typography.label.m, color: Color.text.secondary },
  place: { ...Typography.title.m, color: ColorTheme.BLACK },
  score: { ...FontStylesInter.SemiBold, ...FontSizeStyles['12_16'], color: ColorTheme.BLACK },
  change: { ...FontStylesInter.Medium, ...FontSizeStyles['11_14'], color: Color.text.secondary },
});
