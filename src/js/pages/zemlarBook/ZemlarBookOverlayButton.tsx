import { Pressable, StyleSheet } from 'react-native';
import { Text } from '@/base/text';
import { toZemlarBookList } from '@/pages/menu';
import { navigationStateStore } from '@/stores/navigationState';
import { ColorTheme, FontStylesInter } from '@/theme';

export const bare = true;

/** An overlay belongs to no stack, so the list opens on the current tab. */
function open() {
  const componentId = navigationStateStore.currentMainBottomTabComponentId;
  if (componentId) void toZemlarBookList({ componentId });
}

/** A small tab at the screen's edge that opens the catalogue. */
export default function ZemlarBookOverlayButton() {
  return (
    <Pressable
      role="button"
      aria-label="ZemlarBook"
      style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
      onPress={open}
    >
      <Text style={styles.arrow}>{'>'}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tab: {
    position: 'absolute',
    left: -4,
    top: '50%',
    width: 16,
    height: 48,
    paddingLeft: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: ColorTheme.BLACK,
  },
  pressed: { opacity: 0.8 },
  arrow: { ...FontStylesInter.Bold, fontSize: 10, lineHeight: 12, color: ColorTheme.WHITE },
});
