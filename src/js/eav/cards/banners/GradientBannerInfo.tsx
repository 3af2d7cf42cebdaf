import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { SvgImage } from '@/base/illustrations';
import { Text } from '@/base/text';
import type { FieldViewProps } from '@/eav/forms';
import {
  BorderRadius,
  ColorTheme,
  DEFAULT_SPACING,
  FontSizeStyles,
  FontStylesInter,
  GlobalStyles,
} from '@/theme';
import { VerticalLayoutAnimationNext } from '@/utils/layoutAnimation';
import type { GradientBannerModel } from './GradientBannerModel';

interface Props extends FieldViewProps<GradientBannerModel> {
  style?: StyleProp<ViewStyle>;
}

const closeIcon = { name: 'CloseRound', props: { Stroke: ColorTheme.WHITE } } as const;

export const GradientBannerInfo = observer(function GradientBannerInfo({ controller, style }: Props) {
  if (!controller.showBanner) return null;
  const { label, description, svgImage, gradient, onPress } = controller.banner;
  const close = () => {
    VerticalLayoutAnimationNext();
    controller.closeBanner();
  };
  return (
    <View style={[styles.banner, style]}>
      <LinearGradient colors={gradient} start={left} end={right} style={styles.ground}>
        {svgImage && <SvgImage name={svgImage} width={PICTURE} style={styles.picture} />}
        <AppearancePressable
          stateAppearancesType="default"
          pressableContainerStyle={styles.pressable}
          style={styles.texts}
          onPress={onPress}
        >
          <Text style={[styles.label, svgImage && styles.besidePicture]}>{label}</Text>
          <Text numberOfLines={2} style={styles.description}>
            {description}
          </Text>
        </AppearancePressable>
        {/* Beside the banner's own button, not in it: only one of the two is pressed. */}
        <AppearancePressable
          pressableContainerStyle={styles.close}
          Icon={closeIcon}
          aria-label="Закрыть баннер"
          onPress={close}
        />
      </LinearGradient>
    </View>
  );
});

const PICTURE = 96;
const left = { x: 0, y: 0 };
const right = { x: 1, y: 0 };

const styles = StyleSheet.create({
  banner: { borderRadius: BorderRadius.Large, ...GlobalStyles.CardShadow },
  ground: { borderRadius: BorderRadius.Large, overflow: 'hidden' },
  picture: { position: 'absolute', right: DEFAULT_SPACING * 10, bottom: 0 },
  pressable: { width: '100%' },
  texts: {
    flexDirection: 'column',
    alignItems: 'flex-start',
    rowGap: DEFAULT_SPACING * 2,
    minHeight: 96,
    paddingVertical: DEFAULT_SPACING * 4,
  },
  label: {
    marginLeft: DEFAULT_SPACING * 4,
    paddingRight: DEFAULT_SPACING * 14,
    ...FontStylesInter.Medium,
    ...FontSizeStyles['16_24'],
    color: ColorTheme.WHITE,
  },
  besidePicture: { paddingRight: PICTURE + DEFAULT_SPACING * 10 },
  description: {
    marginLeft: DEFAULT_SPACING * 4,
    maxWidth: '50%',
    ...FontStylesInter.Regular,
    ...FontSizeStyles['13_20'],
    color: ColorTheme.WHITE,
  },
  close: { position: 'absolute', top: DEFAULT_SPACING * 4, right: DEFAULT_SPACING * 4 },
});
