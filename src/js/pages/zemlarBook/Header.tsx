import type { ComponentType, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Appearances } from '@/base/appearance/utility';
import { Button } from '@/base/buttons';
import { screenHeading } from '@/base/headings';
import { Text } from '@/base/text';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter, GlobalStyles } from '@/theme';
import { BackButton } from './BackButton';

interface HeaderButton {
  Component: ComponentType<{ stroke: string }>;
  onPress(): void;
  /** What a screen reader says. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

interface Props {
  title?: string;
  buttons?: readonly HeaderButton[];
  children?: ReactNode;
}

/** The catalogue's own top bar, which must work while that of the app is being changed. */
export function Header({ title, buttons = [], children }: Props) {
  return (
    <View style={styles.bar}>
      <View style={GlobalStyles.CenterRow}>
        <BackButton />
        <Text {...screenHeading} numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {buttons.map(({ Component, onPress, label }, index) => (
          <Button
            key={label ?? index}
            appearance={Appearances['icon-button']}
            style={styles.button}
            onPress={onPress}
            aria-label={label}
          >
            {() => <Component stroke={ColorTheme.BLACK} />}
          </Button>
        ))}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    padding: DEFAULT_SPACING * 2,
    backgroundColor: ColorTheme.WHITE,
    shadowColor: ColorTheme.BLACK,
    shadowOpacity: 0.05,
    shadowOffset: { width: 0, height: 2 },
    zIndex: 1,
  },
  title: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['20_28'],
    color: ColorTheme.BLACK,
    flex: 1,
    marginHorizontal: DEFAULT_SPACING * 2,
  },
  button: { width: 32, height: 32, padding: 0 },
});
