import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type Insets, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import { useWindowSize } from '@/platform/window';
import { Indicator } from './Indicator';
import { Tab, type TabHandle } from './Tab';
import { SLIDE, type TabItem } from './types';
import { Underline } from './Underline';

export interface TelegramTabsHandle {
  /** Selects the tab with this index, as a tap does. Does nothing if there is none. */
  selectIndex(index: number): void;
}

export interface TelegramTabsProps<Item extends TabItem> {
  ref?: Ref<TelegramTabsHandle>;
  tabs: readonly Item[];
  /** Called once the underline has reached the tab. */
  onSelectTab(tab: Item): void;
  /** All tabs equally wide, over the whole screen. */
  addSpace?: boolean;
  indicatorColor?: string;
  selectedTextColor?: string;
  unSelectedTextColor?: string;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  contentInset?: Insets;
}

/** A strip of text tabs with a sliding underline. */
export const TelegramTabs = observer(function TelegramTabs<Item extends TabItem>(
  props: TelegramTabsProps<Item>,
) {
  const { tabs, addSpace, contentContainerStyle } = props;
  const { width } = useWindowSize();
  const [currentTab, setCurrentTab] = useState(tabs[0]?.title ?? '');
  const [line] = useState(() => new Underline());
  const strip = useRef<ScrollView>(null);
  const handles = useRef<(TabHandle | null)[]>([]);

  // The page may render again before the underline arrives: then its newest handler must be called.
  const report = useRef(props.onSelectTab);
  report.current = props.onSelectTab;

  useImperativeHandle(props.ref, () => ({
    selectIndex: (index) => handles.current[index]?.onPressTrigger(),
  }));

  const choose = (tab: Item) => {
    setCurrentTab(tab.title);
    setTimeout(() => report.current(tab), SLIDE);
  };

  return (
    <View style={props.style}>
      <ScrollView
        ref={strip}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentInset={props.contentInset}
        style={styles.strip}
        contentContainerStyle={[styles.content, contentContainerStyle]}
      >
        <Indicator line={line} color={props.indicatorColor} />
        {tabs.map((tab, index) => (
          <Tab
            key={tab.title}
            ref={(handle) => {
              handles.current[index] = handle;
            }}
            item={tab}
            index={index}
            currentTab={currentTab}
            line={line}
            defaultTabWidth={addSpace ? width / tabs.length - 32 : 0}
            selectedTextColor={props.selectedTextColor}
            unSelectedTextColor={props.unSelectedTextColor}
            onPress={choose}
            onMeasured={(x) => strip.current?.scrollTo({ x: Math.max(0, x - 150), animated: true })}
          />
        ))}
      </ScrollView>
    </View>
  );
});

const styles = StyleSheet.create({
  // The strip extends 8 points above and below its tabs, so that they have a touch area 44 high.
  strip: { flexGrow: 0, marginVertical: -8 },
  content: { paddingVertical: 8, alignItems: 'flex-start' },
});
