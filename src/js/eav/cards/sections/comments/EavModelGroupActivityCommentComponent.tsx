import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/base/avatar';
import { Text } from '@/base/text';
import { ColorTheme, FontSizeStyles, FontStylesInter, GlobalStyles } from '@/theme';
import { ActivityItem } from './ActivityItem';
import type { GroupActivity } from './GroupActivity';

/** The activities of one person at about the same time. Flipped, since the list is inverted. */
export const EavModelGroupActivityCommentComponent = observer(function EavModelGroupActivityCommentComponent({
  item,
}: {
  item: GroupActivity;
}) {
  const { created_by, created_via, created_on, activities } = item;
  return (
    <View style={[styles.row, GlobalStyles.VerticallyInverted]}>
      <Avatar size={40} url={created_by?.image?.link} />
      <View style={styles.column}>
        <Text numberOfLines={1} style={styles.name}>
          {created_by?.name}
        </Text>
        {activities.map((activity) => (
          <ActivityItem key={activity.event_id} item={activity} creation={created_via} />
        ))}
        <Text numberOfLines={1} style={styles.date}>
          {created_on.format('DATETIME')}
        </Text>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: 12, paddingVertical: 8, paddingHorizontal: 16 },
  column: { flex: 1, rowGap: 4 },
  name: { ...FontStylesInter.Medium, ...FontSizeStyles['16_24'], color: ColorTheme.BLACK },
  date: { ...FontStylesInter.Regular, ...FontSizeStyles['12_16'], color: ColorTheme.DARK_GREY },
});
