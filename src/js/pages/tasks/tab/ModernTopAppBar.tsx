import { observer } from 'mobx-react-lite';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import { Color, ColorTheme, Typography } from '@/theme';
import type { TaskTab } from './TaskTab';

interface Props {
  tabs: readonly TaskTab[];
  onNewSelected: (tab: TaskTab, index: number) => void;
  style?: StyleProp<ViewStyle>;
}

export const BAR_HEIGHT = 44;

/** Tabs that share the width equally. */
export const ModernTopAppBar = observer(function ModernTopAppBar({ tabs, onNewSelected, style }: Props) {
  return (
    <View role="tablist" style={[styles.bar, style]}>
      {tabs.map((tab, index) => (
        <Pressable
          key={tab.key}
          role="tab"
          aria-selected={tab.selected}
          style={({ pressed }) => [styles.tab, tab.selected && styles.line, pressed && styles.pressed]}
          onPress={() => !tab.selected && onNewSelected(tab, index)}
        >
          <Text numberOfLines={2} style={[styles.title, tab.selected && styles.accent]}>
            {tab.title}
          </Text>
        </Pressable>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: BAR_HEIGHT },
  tab: { flex: 1, justifyContent: 'center', borderBottomWidth: 2, borderBottomColor: ColorTheme.TRANSPARENT },
  line: { borderBottomColor: ColorTheme.BLUE_600P },
  pressed: { backgroundColor: ColorTheme.BLACK_0_04 },
  title: { ...Typography.label.xl, textAlign: 'center', color: Color.text.secondary },
  accent: { color: ColorTheme.BLUE_600P },
});
