import { type PressableProps, StyleSheet, View } from 'react-native';

/** The `disabled` value for a pressable that only displays something. */
export const switchedOff = true;

/** The props that make a pressable a button for a screen reader. */
export const buttonRole = (isButton: boolean): PressableProps => (isButton ? { role: 'button' } : {});

/** Says whether a button is the chosen one of several. */
export const chosenState = (chosen: boolean | undefined): PressableProps => ({ 'aria-selected': chosen });

export interface HitAreaProps {
  slop?: PressableProps['hitSlop'];
  /** An icon alone: smaller than a finger even with the usual slop. */
  small?: boolean;
}

/**
 * Extends the touch area of an icon to 44 points. For larger elements the pressable's own slop is enough.
 * React Native leaves out a view that shows nothing, unless `collapsable` is false.
 */
export const HitArea = ({ slop, small }: HitAreaProps) =>
  small && slop !== 0 ? <View collapsable={false} style={styles.area} /> : null;

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: 44,
    height: 44,
    marginTop: -22,
    marginLeft: -22,
  },
});
