import { createContext, type ReactNode, use } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { BorderRadius, ColorTheme } from '@/theme';

/** A browser can still scroll what is only hidden, and a currency's hit area reaches past the box. */
const CLIPPED = Platform.OS === 'web' ? ('clip' as 'hidden') : 'hidden';

const InSharedBox = createContext(false);

interface Props extends Pick<ViewProps, 'onLayout'> {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One box around the fields of a group, in place of their own. A group within a group draws no second one. */
export function SharedBox({ style, onLayout, children }: Props) {
  const isOutermost = !use(InSharedBox);
  return (
    <View style={[isOutermost && styles.box, style]} onLayout={onLayout}>
      <InSharedBox value={true}>{children}</InSharedBox>
      {isOutermost && <View style={styles.outline} />}
    </View>
  );
}

/** Takes a field's own outline away where it stands in its group's box. */
export const useSharedBoxStyle = () => (use(InSharedBox) ? styles.withoutOutline : undefined);

const styles = StyleSheet.create({
  box: { borderRadius: BorderRadius.Default, overflow: CLIPPED, backgroundColor: ColorTheme.WHITE },
  // Over the fields, not around them: their texts line up with those of fields that stand alone.
  outline: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1,
    borderRadius: BorderRadius.Default,
    borderColor: ColorTheme.BLACK_0_8,
    pointerEvents: 'none',
  },
  withoutOutline: { borderColor: ColorTheme.TRANSPARENT },
});
