import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FitText } from '@/base/fitText';
import { SvgIcon } from '@/base/icons';
import { ColorTheme, FontStylesInter } from '@/theme';

interface Props {
  selected: boolean;
  size?: number;
  /** Shown instead of the tick. */
  title?: string;
  style?: StyleProp<ViewStyle>;
}

export const CircleCheckBox = ({ selected, size = 32, title, style }: Props) => (
  <View style={[{ width: size, height: size }, style]}>
    <SvgIcon
      name="Circle"
      width={size}
      height={size}
      fill={selected ? ColorTheme.BLUE_600P : undefined}
      Stroke={selected ? ColorTheme.WHITE : ColorTheme.DARK_GREY}
    />
    {selected && (
      <View style={styles.mark}>
        {title ? (
          <FitText style={styles.title}>{title}</FitText>
        ) : (
          <SvgIcon name="Done" width={size / 2} height={size / 2} Stroke={ColorTheme.WHITE} />
        )}
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  mark: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  title: { ...FontStylesInter.Medium, fontSize: 25, maxWidth: '60%', color: ColorTheme.WHITE },
});
