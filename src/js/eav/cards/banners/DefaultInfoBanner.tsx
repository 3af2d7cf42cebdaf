import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import {
  BorderRadius,
  ColorTheme,
  DEFAULT_SPACING,
  FontSizeStyles,
  FontStylesInter,
  GlobalStyles,
} from '@/theme';
import type { InfoBanner } from './AbstractInfoModel';

interface Props {
  model: InfoBanner;
  style?: StyleProp<ViewStyle>;
  hideActionLabel?: boolean;
  onPress?: () => void;
  /** Buttons, for a banner that is not pressed as a whole. */
  children?: ReactNode;
}

/** A coloured card among the fields, with the present state and a possible action. */
export function DefaultInfoBanner({ model, style, hideActionLabel, onPress, children }: Props) {
  const { label, description, iconName, backgroundColor, actionLabel } = model;
  return (
    <AppearancePressable onPress={onPress} style={[styles.banner, { backgroundColor }, style]}>
      <View style={styles.content}>
        <View style={styles.header}>
          <Text style={[styles.label, GlobalStyles.TextWrapper]}>{label}</Text>
          <SvgIcon name={iconName} Stroke={ColorTheme.WHITE} />
        </View>
        {description ? <Text style={styles.description}>{description}</Text> : null}
        {actionLabel && !hideActionLabel ? <Text style={styles.label}>{actionLabel}</Text> : null}
        {children}
      </View>
    </AppearancePressable>
  );
}

const styles = StyleSheet.create({
  banner: {
    marginTop: DEFAULT_SPACING * 2,
    padding: DEFAULT_SPACING * 4,
    borderRadius: BorderRadius.Large,
    ...GlobalStyles.CardShadow,
  },
  content: { ...GlobalStyles.TextWrapper, rowGap: DEFAULT_SPACING * 2 },
  header: { flexDirection: 'row', alignItems: 'center', columnGap: DEFAULT_SPACING * 2 },
  label: { ...FontStylesInter.Medium, ...FontSizeStyles['15_20'], color: ColorTheme.WHITE },
  description: { ...FontStylesInter.Regular, ...FontSizeStyles['13_20'], color: ColorTheme.WHITE },
});
