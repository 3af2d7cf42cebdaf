import { Pressable, StyleSheet } from 'react-native';
import { Text } from '@/base/text';
import { ColorTheme, DEFAULT_SPACING, Typography } from '@/theme';

/** A small white label over a picture. */
export const Chip = ({ label, onPress }: { label: string; onPress?: () => void }) =>
  onPress ? (
    <Pressable
      role="button"
      hitSlop={10}
      onPress={onPress}
      style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
    >
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
    </Pressable>
  ) : (
    <Text style={[styles.chip, styles.label]}>{label}</Text>
  );

const styles = StyleSheet.create({
  chip: {
    paddingHorizontal: DEFAULT_SPACING * 2,
    paddingVertical: DEFAULT_SPACING,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: ColorTheme.WHITE,
  },
  pressed: { opacity: 0.6 },
  label: { ...Typography.label.m, color: ColorTheme.BLACK },
});
