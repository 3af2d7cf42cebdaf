import { memo, useCallback, useEffect, useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FlatList } from '@/base/flatList';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import type { Status } from '@/eav/model';
import { BorderRadius, ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props {
  statuses: Status[];
  /** The index of the current status. With -1 none is marked. */
  statusIndex?: number;
  editable?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

const SCROLL_DELAY = 500;
/** The space before the current status after scrolling. */
const LEADING = 10;

/** All statuses in their order. The current one is coloured and scrolled into view. */
export const LinearStatuses = memo(function LinearStatuses(props: Props) {
  const { statuses, statusIndex, editable } = props;
  const list = useRef<FlatList<Status>>(null);
  const [isLaidOut, setLaidOut] = useState(false);
  const target = isLaidOut ? Math.max(statusIndex ?? 0, 0) : 0;

  const scrollTo = useCallback((index: number) => {
    for (let place = index; place > 0; place--) {
      try {
        return list.current?.scrollToIndex({ index: place, animated: true, viewOffset: LEADING });
      } catch {
        // The list has no item with this index: try the one before it.
      }
    }
  }, []);
  useEffect(() => {
    if (target === 0) return undefined;
    const timer = setTimeout(() => scrollTo(target), SCROLL_DELAY);
    return () => clearTimeout(timer);
  }, [target, scrollTo]);

  return (
    <FlatList
      ref={list}
      horizontal
      data={statuses}
      extraData={statusIndex}
      keyExtractor={({ id }, index) => String(id ?? index)}
      initialNumToRender={statuses.length}
      showsHorizontalScrollIndicator={false}
      onLayout={() => setLaidOut(true)}
      onScrollToIndexFailed={({ index, averageItemLength }) => {
        if (index > 0) list.current?.scrollToOffset({ offset: index * averageItemLength, animated: true });
      }}
      ItemSeparatorComponent={Chevron}
      style={props.style}
      contentContainerStyle={props.contentContainerStyle}
      renderItem={({ item, index }) => {
        const isCurrent = index === statusIndex;
        const pill = (
          <View
            aria-current={isCurrent ? 'step' : undefined}
            style={[styles.pill, isCurrent && { backgroundColor: item.bg_color ?? undefined }]}
          >
            <Text style={[styles.title, isCurrent && { color: item.color ?? undefined }]}>{item.title}</Text>
          </View>
        );
        return editable ? <Pressable>{pill}</Pressable> : pill;
      }}
    />
  );
});

const Chevron = () => (
  <View style={styles.chevron}>
    <SvgIcon name="ChevronRight" width={16} height={16} Stroke={ColorTheme.DARK_GREY} />
  </View>
);

const styles = StyleSheet.create({
  pill: {
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: BorderRadius.Default,
    backgroundColor: ColorTheme.BLACK_0_04,
  },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['14_20'], color: ColorTheme.BLACK },
  chevron: { justifyContent: 'center' },
});
