import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import { ColorTheme, Typography } from '@/theme';

interface Props {
  /** A picture. The line below the row starts after it. */
  Left?: ReactNode;
  children: ReactNode;
  onPress(): void;
  onLongPress?(): void;
}

/** A row of a list of chats. */
export const ChatRow = ({ Left, children, onPress, onLongPress }: Props) => (
  <Pressable
    role="button"
    onPress={onPress}
    onLongPress={onLongPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    {Left && <View aria-hidden>{Left}</View>}
    <View style={styles.body}>{children}</View>
  </Pressable>
);

export const UnreadBadge = ({ count }: { count: number }) =>
  count > 0 && (
    <View style={styles.badge}>
      <Text style={styles.count}>{count}</Text>
    </View>
  );

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingLeft: 16,
    backgroundColor: ColorTheme.WHITE,
  },
  pressed: { backgroundColor: ColorTheme.SUPER_EXTRA_LIGHT_GREY },
  body: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingVertical: 12,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderBottomColor: ColorTheme.BLACK_0_8,
  },
  badge: {
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorTheme.BLUE_600P,
  },
  count: { ...Typography.label.s, color: ColorTheme.WHITE },
});
