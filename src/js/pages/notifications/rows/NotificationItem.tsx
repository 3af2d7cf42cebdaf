import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import { Color, Typography } from '@/theme';
import { VerticalLayoutAnimationNext } from '@/utils/layoutAnimation';
import { PLURAL_FORMS, pluralForm } from '@/utils/plural';
import { mainNotificationService, type NotificationSection, type UserNotification } from '../stores';
import { AuthorAvatar, NotificationRow } from './NotificationRow';

interface Props {
  section: NotificationSection;
}

/** A notification in the list of all notifications. */
export const NotificationItem = observer(function NotificationItem({
  section,
  item,
}: Props & { item: UserNotification }) {
  return (
    <NotificationRow
      section={section}
      item={item}
      isRead={item.isRead}
      toggle={() => mainNotificationService.mark(section, item, !item.isRead)}
    />
  );
});

/** How many notifications a row shows by avatars, the main one included. */
const WITH_AVATARS = 3;

/** All unread notifications of a record: the first in full, the others as small avatars and a number. */
export function UnreadGroupedNotification({ section }: Props) {
  const others = section.data.slice(1, WITH_AVATARS);
  const more = section.data.length - WITH_AVATARS;
  return (
    <NotificationRow
      section={section}
      item={section.data[0]}
      isRead={false}
      toggle={() => mainNotificationService.readSection(section, VerticalLayoutAnimationNext)}
    >
      {others.length > 0 && (
        <View style={styles.others}>
          {others.map((item) => (
            <AuthorAvatar key={item.record.id} item={item} size={16} />
          ))}
          {more > 0 && (
            <Text style={styles.more}>{`Ещё ${more} ${pluralForm(more, PLURAL_FORMS.ACTION)}`}</Text>
          )}
        </View>
      )}
    </NotificationRow>
  );
}

const styles = StyleSheet.create({
  others: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  more: { ...Typography.label.l, color: Color.text.secondary },
});
