import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { BorderRadius, ColorTheme } from '@/theme';

interface Props {
  iconSize?: number;
  style?: StyleProp<ViewStyle>;
}

export const NoImagePlaceholderComponent = ({ iconSize = 40, style }: Props) => (
  <View style={[styles.box, style]}>
    <SvgIcon name="Image" width={iconSize} height={iconSize} Stroke={ColorTheme.DARK_GREY} />
  </View>
);

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BorderRadius.Default,
    backgroundColor: ColorTheme.LIGHT_GREY,
  },
});
