import { Fragment, useRef, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { IconName } from '@/base/icons';
import { ScrollView } from '@/base/scrolling';
import { DefaultChips } from './DefaultChips';

export interface ChipTab<Key = string> {
  key: Key;
  title: string;
  count?: number;
  icon?: IconName;
}

export interface ChipsTabProps<Tab extends ChipTab<unknown> = ChipTab> {
  /** Another array selects its first chip again: pass the same one in each render. */
  tabs: readonly Tab[];
  onSelectTab?: (tab: Tab) => void;
  /** Overrides the user's choice. */
  selectedTab?: Tab['key'];
  /** Shows a tick on the chosen chip, instead of the chips' icons. */
  withSelectedIcon?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  separatorStyle?: StyleProp<ViewStyle>;
  /** The space before the first chip and after the last one. */
  contentInset?: number;
}

/** A strip of chips of which one is chosen. */
export function ChipsTab<Tab extends ChipTab<unknown>>(props: ChipsTabProps<Tab>) {
  const { tabs, selectedTab, withSelectedIcon, contentInset } = props;
  const [pressed, setPressed] = useState<{ tab: Tab; among: readonly Tab[] }>();
  const chosen =
    tabs.find(({ key }) => key === selectedTab) ?? (pressed?.among === tabs ? pressed.tab : tabs[0]);
  const iconOf = (tab: Tab) => (withSelectedIcon ? (tab === chosen ? 'Done' : undefined) : tab.icon);
  const strip = useRef<ScrollView>(null);
  const [chosenAtFirst] = useState(chosen);
  // The chip that is selected at first may lie outside a narrow screen.
  const reveal = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    strip.current?.scrollTo({ x: layout.x - (contentInset ?? 0), animated: false });

  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.strip, props.style]}
      contentContainerStyle={[{ paddingHorizontal: contentInset }, props.contentContainerStyle]}
    >
      {tabs.map((tab, index) => (
        <Fragment key={String(tab.key)}>
          {index > 0 && (
            <View
              style={[styles.separator, props.separatorStyle]}
              onLayout={tab === chosenAtFirst ? reveal : undefined}
            />
          )}
          <DefaultChips
            title={tab.title}
            count={tab.count}
            iconName={iconOf(tab)}
            focused={tab === chosen}
            onPress={() => {
              setPressed({ tab, among: tabs });
              props.onSelectTab?.(tab);
            }}
          />
        </Fragment>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  separator: { width: 8 },
});
