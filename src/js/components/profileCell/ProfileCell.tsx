import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Avatar, type AvatarProps, ImagePreset } from '@/base/avatar';
import { Text } from '@/base/text';
import { ICON_SIZE } from '@/theme';

interface Line {
  text: string;
  style?: StyleProp<TextStyle>;
}

interface Props {
  title: Line;
  subTitle?: Line;
  avatarProps?: AvatarProps;
  style?: StyleProp<ViewStyle>;
  /** The style of the texts' column. */
  contentStyle?: StyleProp<ViewStyle>;
}

/** A picture with one or two lines beside it. */
export function ProfileCell({ title, subTitle, avatarProps, style, contentStyle }: Props) {
  return (
    <View style={[styles.row, style]}>
      <Avatar size={ICON_SIZE.Medium} preset={ImagePreset.Avatar} {...avatarProps} />
      <View style={[styles.texts, contentStyle]}>
        <Text style={title.style}>{title.text}</Text>
        {subTitle && <Text style={subTitle.style}>{subTitle.text}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { marginLeft: 10, flexShrink: 1 },
});
