import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DefaultCellAppearances } from '@/base/appearance';
import { Avatar } from '@/base/avatar';
import { DefaultCell } from '@/base/cells';
import { Text } from '@/base/text';
import { ApplicationRouteNavigationService } from '@/services/signedIn';
import { ColorTheme, Typography } from '@/theme';
import { takeFirstLetters } from '@/utils/strings';
import type { RatedAgent } from './RatingSource';
import { RatingSymbol } from './RatingSymbol';

/** An agent's row with the place and, below it, the score or the change of place. Opens the agent's card. */
export const DefaultRatingWidgetItem = memo(function DefaultRatingWidgetItem(props: {
  item: RatedAgent;
  index: number;
}) {
  const {
    personId,
    fio,
    avatar,
    jobPosition,
    company,
    score,
    old_place,
    place = props.index + 1,
  } = props.item;
  return (
    <DefaultCell
      stateAppearances={DefaultCellAppearances.cell}
      style={styles.cell}
      contentStyle={styles.middle}
      onPress={() =>
        ApplicationRouteNavigationService.handleEavAlias({ facade_alias: 'user', modelId: personId })
      }
      Left={<Avatar key={personId} size={48} url={avatar} title={takeFirstLetters({ str: fio })} />}
      Right={
        <View style={styles.right}>
          <Text style={styles.place}>{place}</Text>
          {score !== undefined && <Text style={styles.score}>{score}</Text>}
          {old_place !== undefined && <RatingSymbol place={place} old_place={old_place} />}
        </View>
      }
    >
      <Text style={styles.name}>{fio}</Text>
      <Text style={styles.detail}>{jobPosition}</Text>
      <Text style={styles.detail}>{company}</Text>
    </DefaultCell>
  );
});

const styles = StyleSheet.create({
  cell: { paddingVertical: 16, paddingHorizontal: 16, columnGap: 0 },
  middle: { marginLeft: 8, marginRight: 12 },
  right: { alignItems: 'flex-end' },
  name: { ...Typography.title.s, color: ColorTheme.BLACK, marginBottom: 4 },
  detail: { ...Typography.label_light.l, color: ColorTheme.DARK_GREY },
  place: { ...Typography.title.xl, color: ColorTheme.BLACK },
  score: { ...Typography.label.l, color: ColorTheme.DARK_GREY },
});
