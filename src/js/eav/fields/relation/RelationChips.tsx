import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Avatar } from '@/base/avatar';
import { Text } from '@/base/text';
import { BorderRadius, ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props {
  title?: string;
  /** The address of a picture. */
  url?: string | null;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A chosen item as a chip: before the caret of a picker's input, and in the fields of a filter. */
export const RelationChips = ({ title, url, style, textStyle }: Props) => (
  <View style={[styles.chip, style]}>
    <Avatar size={24} url={url} />
    <Text numberOfLines={1} style={[styles.title, textStyle]}>
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    maxWidth: '100%',
    overflow: 'hidden',
    padding: 3,
    marginTop: DEFAULT_SPACING,
    marginRight: DEFAULT_SPACING,
    borderWidth: 1,
    borderColor: ColorTheme.DARK_GREY,
    borderRadius: BorderRadius.Large,
    // Touches belong to what lies around: if a chip vanished under a finger, the end of its touch would be lost.
    pointerEvents: 'none',
  },
  title: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['14_24'],
    flexShrink: 1,
    marginLeft: DEFAULT_SPACING,
    marginRight: DEFAULT_SPACING * 2,
    color: ColorTheme.BLACK,
  },
});
