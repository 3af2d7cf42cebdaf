import { type PressableProps, StyleSheet, View, type ViewStyle } from 'react-native';
import type { HitAreaProps } from './touch';

/**
 * Disables the press without "disabled" for screen readers, which would apply to all buttons inside, too. The
 * browser's pressable accepts any truthy value, but writes the attribute only for `true`.
 */
export const switchedOff = 'off' as unknown as true;

const button = (element: HTMLElement | null) => element?.setAttribute('role', 'button');
const plain = (element: HTMLElement | null) => element?.removeAttribute('role');

/**
 * The role is set on the DOM node: as a prop it would create a `<button>`, which may not contain other
 * buttons, as rows do.
 */
export const buttonRole = (isButton: boolean) => ({ ref: isButton ? button : plain }) as PressableProps;

/** Says whether a button is the chosen one of several: a browser's buttons can be pressed, but not selected. */
export const chosenState = (chosen: boolean | undefined) => ({ 'aria-pressed': chosen }) as PressableProps;

/** The browser has no `hitSlop`: this transparent child extends the touch area to 44 points at least. */
export function HitArea({ slop }: HitAreaProps) {
  if (slop === 0) return null;
  if (!slop) return <View style={styles.area} />;
  const sides = typeof slop === 'number' ? { top: slop, bottom: slop, left: slop, right: slop } : slop;
  return (
    <View
      style={[
        styles.area,
        {
          top: reach(sides.top),
          bottom: reach(sides.bottom),
          left: reach(sides.left),
          right: reach(sides.right),
        } as ViewStyle,
      ]}
    />
  );
}

const reach = (slop = 0) => `min(${-slop}px, (100% - 44px) / 2)`;

const styles = StyleSheet.create({
  area: { position: 'absolute', top: reach(), bottom: reach(), left: reach(), right: reach() } as ViewStyle,
});
