/*
 * Draws one icon with an optional badge and, while it is held, a coloured background. `Content` in
 * `AppearancePressable` passes in the appearance already chosen for the state and the size entry,
 * and the styles are combined here. The component keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { BorderRadius, ColorTheme } from '@/theme';
import type { ForcedAppearance, IconSlot, PressableAppearance, SizeEntry } from './types';

interface Props {
  Icon: IconSlot;
  pressed: boolean;
  appearance?: PressableAppearance;
  entry: SizeEntry;
  forced?: ForcedAppearance;
}

/** How far the background of a held icon reaches beyond the icon. */
const AROUND = 8;

export function IconComponent({ Icon, pressed, appearance, entry, forced }: Props) {
  // Later spreads win: the slot's own props beat the forced ones, then the size entry, then the
  // appearance. An appearance width of 24 with a size entry of 20 gives 20, and the highlight
  // below becomes 20 + 2 * 8 = 36 wide.
  const icon = { ...appearance?.iconProps, ...entry.icon, ...forced?.iconProps, ...Icon.props };
  // Stays undefined when the appearance has no `shadow`, so a press then adds no background.
  const highlight = pressed ? appearance?.shadow?.startColor : undefined;
  return (
    <View>
      <SvgIcon name={Icon.name} {...icon} />
      {Icon.badge && <View style={[styles.badge, { backgroundColor: Icon.badge.color }]} />}
      {highlight && (
        <View
          style={[
            styles.highlight,
            {
              width: (icon.width ?? 0) + 2 * AROUND,
              height: (icon.height ?? 0) + 2 * AROUND,
              backgroundColor: highlight,
            },
          ]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -2,
    right: -2,
    width: 10,
    height: 10,
    borderRadius: 5,
    borderWidth: 2,
    borderColor: ColorTheme.WHITE,
  },
  highlight: {
    position: 'absolute',
    top: -AROUND,
    left: -AROUND,
    borderRadius: BorderRadius.Default,
    pointerEvents: 'none',
  },
});
