import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { type LayoutRectangle, Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/base/text';
import { BorderRadius, ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter } from '@/theme';
import { PRESSED_OPACITY, type TabItem } from './types';
import type { Underline } from './Underline';

export interface TabHandle {
  /** Selects the tab, as a tap does. */
  onPressTrigger(): void;
}

interface Props<Item extends TabItem> {
  ref?: Ref<TabHandle>;
  item: Item;
  index: number;
  currentTab: string;
  line: Underline;
  /** The tab's width; 0 makes it as wide as its text. */
  defaultTabWidth: number;
  selectedTextColor?: string;
  unSelectedTextColor?: string;
  onPress(item: Item): void;
  /** Called after a press, with the tab's horizontal position in the strip. */
  onMeasured(x: number): void;
  onLayout?(layout: LayoutRectangle): void;
}

export const Tab = observer(function Tab<Item extends TabItem>(props: Props<Item>) {
  const { item, line, defaultTabWidth } = props;
  const { selectedTextColor = ColorTheme.BLUE_100P, unSelectedTextColor = ColorTheme.BLACK } = props;
  const view = useRef<View>(null);
  const selected = props.currentTab === item.title;

  const press = () => {
    props.onPress(item);
    // A browser fires no layout event for a tab that has only moved, e.g. when an earlier tab gets a badge.
    view.current?.measure((x, _y, width) => {
      line.moveTo({ x, width });
      props.onMeasured(x);
    });
  };
  useImperativeHandle(props.ref, () => ({ onPressTrigger: press }));

  return (
    <Pressable
      ref={view}
      role="tab"
      aria-selected={selected}
      hitSlop={8}
      onPress={press}
      onLayout={({ nativeEvent }) => {
        props.onLayout?.(nativeEvent.layout);
        // Only at first: later the line stays under the tab that the user has chosen.
        if (props.index === 0 && !line.place) line.moveTo(nativeEvent.layout);
      }}
      style={({ pressed }) => [
        styles.tab,
        defaultTabWidth > 0 && { width: defaultTabWidth },
        pressed && { opacity: PRESSED_OPACITY },
      ]}
    >
      <View collapsable={false} style={styles.hitArea} />
      <Text style={[styles.title, { color: selected ? selectedTextColor : unSelectedTextColor }]}>
        {item.title}
      </Text>
      <Badge countModel={item.countModel} />
    </Pressable>
  );
});

const Badge = observer(function Badge({ countModel }: Pick<TabItem, 'countModel'>) {
  const count = countModel?.count;
  if (!count) return null;
  return (
    <View style={styles.badge}>
      <Text style={styles.badgeText}>{count > 99 ? '99+' : count}</Text>
    </View>
  );
});

const styles = StyleSheet.create({
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: DEFAULT_SPACING * 3,
  },
  // A browser knows no hit slop.
  hitArea: { position: 'absolute', top: -8, bottom: -8, left: -8, right: -8 },
  title: { ...FontStylesInter.Medium, ...FontSizeStyles['14_24'] },
  badge: {
    marginLeft: DEFAULT_SPACING,
    backgroundColor: ColorTheme.BLUE_600P,
    borderRadius: BorderRadius.Medium,
    overflow: 'hidden',
  },
  badgeText: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['10_11'],
    color: ColorTheme.WHITE,
    paddingTop: 4,
    paddingBottom: 3,
    paddingHorizontal: 6,
  },
});
