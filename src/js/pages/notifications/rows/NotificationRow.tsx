import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, type TextStyle, View } from 'react-native';
import { RowPress } from '@/base/appearance';
import { Avatar } from '@/base/avatar';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { LinkText } from '@/components/linkText';
import { CommentService, useMentionUserLinkMatchers } from '@/components/mentions';
import { Color, ColorTheme, Typography } from '@/theme';
import { ENotificationCreatedBySpecialValue, type UserNotification } from '../stores';
import { SwipeRow } from './SwipeRow';
import { type NotificationRowInputs, useNotificationItem } from './useNotificationItem';

const isPlatforms = ({ record }: UserNotification) =>
  record.created_by === ENotificationCreatedBySpecialValue.platform;
const authorOf = ({ record }: UserNotification) => record.created_by || undefined;

function textOf({ record: { text, data } }: UserNotification) {
  const message = typeof data?.message === 'string' ? data.message : '';
  return `${CommentService.commentFormatter(text ?? '')} ${message}`.trim();
}

export const AuthorAvatar = ({ item, size }: { item: UserNotification; size: number }) =>
  isPlatforms(item) ? (
    <SvgIcon name="ZQLogo" width={size} height={size} Stroke={ColorTheme.BLUE_600P} />
  ) : (
    <Avatar size={size} url={authorOf(item)?.image?.link} />
  );

/** A notification. A press opens it, and a swipe marks it. `children` are shown below its text. */
export function NotificationRow({ children, ...inputs }: NotificationRowInputs & { children?: ReactNode }) {
  const { item, isRead } = inputs;
  const row = useNotificationItem(inputs);
  const matchers = useMentionUserLinkMatchers();
  const action = (
    <View style={[styles.action, isRead && styles.actionOfRead]}>
      {row.loading ? (
        <ActivityIndicator size={24} color={ColorTheme.WHITE} />
      ) : (
        <Text style={styles.actionText}>{isRead ? 'Не прочитано' : 'Прочитано'}</Text>
      )}
    </View>
  );
  return (
    <SwipeRow action={action} isOpen={row.isActionOpen} onOpen={row.onActionOpen}>
      <RowPress
        role="button"
        {...row.pressHandlers}
        style={[styles.row, row.isHighlighted && styles.highlighted]}
      >
        {!isRead && !isPlatforms(item) && <View role="img" aria-label="Новое" style={styles.dot} />}
        <View style={styles.picture}>
          <AuthorAvatar item={item} size={32} />
        </View>
        <View style={styles.body}>
          <Text numberOfLines={1} style={styles.author}>
            {`${isPlatforms(item) ? 'Платформа' : (authorOf(item)?.name ?? '')} `}
          </Text>
          <LinkText text={textOf(item)} matchers={matchers} numberOfLines={2} style={styles.text} />
          {children}
          <Text numberOfLines={1} style={styles.information}>
            {row.information}
          </Text>
        </View>
      </RowPress>
    </SwipeRow>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: 12, paddingHorizontal: 16, backgroundColor: ColorTheme.WHITE },
  highlighted: { backgroundColor: '#f6f6f6' },
  dot: {
    position: 'absolute',
    left: 4,
    top: 24,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: ColorTheme.YELLOW_900,
  },
  picture: { paddingTop: 12 },
  body: {
    flex: 1,
    paddingVertical: 12,
    rowGap: 2,
    borderBottomWidth: 1,
    borderBottomColor: ColorTheme.BLACK_0_8,
  },
  author: { ...Typography.title.s, color: ColorTheme.BLACK },
  text: { ...Typography.paragraph.s, color: ColorTheme.BLACK },
  // Else a browser would reduce the double spaces to single ones.
  information: { ...Typography.label_light.l, color: Color.text.secondary, whiteSpace: 'pre' } as TextStyle,
  action: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: ColorTheme.BLUE_600P },
  actionOfRead: { backgroundColor: ColorTheme.DARK_GREY_EXTRA },
  actionText: { ...Typography.label.xl, color: ColorTheme.WHITE },
});
