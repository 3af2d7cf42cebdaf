import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { BorderRadius, ColorTheme, DEFAULT_SPACING, ICON_SIZE } from '@/theme';

interface Props {
  color: string;
  /** The size of the icon; the badge is 8 points larger. */
  size?: number;
  /** The place of the badge: on the corner of a list's cell, in the feed of a card, or filling its parent. */
  preset?: string;
  style?: StyleProp<ViewStyle>;
}

const presets: Record<string, ViewStyle> = StyleSheet.create({
  eavList: { position: 'absolute', top: -6, right: -4, zIndex: 1, borderRadius: BorderRadius.Default },
  activity: { borderRadius: BorderRadius.Large },
  empty: { flex: 1 },
});

/** The colour with which a record is tagged. */
export function MarkerBadge({ color, size = ICON_SIZE.Mini, preset = 'eavList', style }: Props) {
  const side = size + 2 * DEFAULT_SPACING;
  return (
    <View
      style={[
        styles.box,
        presets[preset] ?? presets.eavList,
        { width: side, height: side, backgroundColor: color },
        style,
      ]}
    >
      <SvgIcon name="Label" width={size} height={size} Stroke={ColorTheme.WHITE} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
