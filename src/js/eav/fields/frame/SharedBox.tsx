import { createContext, type ReactNode, use } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { BorderRadius, ColorTheme } from '@/theme';

/** A browser can still scroll "hidden" content, and a currency's touch area extends beyond the box. */
const CLIPPED = Platform.OS === 'web' ? ('clip' as 'hidden') : 'hidden';

const InSharedBox = createContext(false);

interface Props extends Pick<ViewProps, 'onLayout'> {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One box around the fields of a group, instead of one around each. A group within a group adds no box. */
export function SharedBox({ style, onLayout, children }: Props) {
  const isOutermost = !use(InSharedBox);
  return (
    <View style={[isOutermost && styles.box, style]} onLayout={onLayout}>
      <InSharedBox value={true}>{children}</InSharedBox>
      {isOutermost && <View style={styles.outline} />}
    </View>
  );
}

/** Removes a field's own outline inside its group's box. */
export const useSharedBoxStyle = () => (use(InSharedBox) ? styles.withoutOutline : undefined);

const styles = StyleSheet.create({
  box: { borderRadius: BorderRadius.Default, overflow: CLIPPED, backgroundColor: ColorTheme.WHITE },
  // The outline lies over the fields, not around them, so their texts align with those of single fields.
  outline: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1,
    borderRadius: BorderRadius.Default,
    borderColor: ColorTheme.BLACK_0_8,
    pointerEvents: 'none',
  },
  withoutOutline: { borderColor: ColorTheme.TRANSPARENT },
});
