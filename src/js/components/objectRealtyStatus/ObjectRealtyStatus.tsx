import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import { DEFAULT_SPACING, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props {
  status: { title?: string | null; bg_color?: string | null; color?: string | null };
  style?: StyleProp<ViewStyle>;
}

/** A record's status as a small pill in the status's own colours. */
export const ObjectRealtyStatus = memo(function ObjectRealtyStatus({ status, style }: Props) {
  const { title, bg_color, color } = status;
  return (
    <View style={[styles.pill, { backgroundColor: bg_color ?? undefined }, style]}>
      <Text numberOfLines={1} style={[styles.text, { color: color ?? undefined }]}>
        {title}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  pill: {
    maxWidth: '100%',
    height: DEFAULT_SPACING * 6,
    justifyContent: 'center',
    alignSelf: 'flex-start',
    paddingHorizontal: DEFAULT_SPACING * 2,
    borderRadius: 5,
  },
  text: { ...FontStylesInter.Medium, ...FontSizeStyles['12_16'] },
});
