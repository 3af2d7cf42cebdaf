import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import {
  BorderRadius,
  ColorTheme,
  DEFAULT_SPACING,
  FontSizeStyles,
  FontStylesInter,
  GlobalStyles,
} from '@/theme';

interface Props {
  /** Replaces the rest of the footer. */
  ListFooterComponent?: ReactNode;
  ListFooterAdditionalComponent?: ReactNode;
  withSeparator?: boolean;
  toCardServiceInformation?: () => void;
  appearanceMode?: 'v1' | 'v2';
}

export const EavPageModelDetailFooter = memo(function EavPageModelDetailFooter(props: Props) {
  const { ListFooterComponent, withSeparator = true, appearanceMode = 'v1' } = props;
  if (ListFooterComponent) return ListFooterComponent;
  return (
    <>
      {props.ListFooterAdditionalComponent}
      {withSeparator && <View style={GlobalStyles.FormSeparator} />}
      <AppearancePressable
        stateAppearancesType="default"
        style={[styles.button, styles[appearanceMode]]}
        Text={{ title: 'Служебная информация', style: styles.text }}
        onPress={props.toCardServiceInformation}
      />
    </>
  );
});

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    marginTop: DEFAULT_SPACING * 2,
    paddingVertical: DEFAULT_SPACING * 3,
    borderRadius: BorderRadius.Default,
  },
  v1: { marginBottom: 60 },
  v2: { marginBottom: DEFAULT_SPACING * 2, backgroundColor: ColorTheme.WHITE },
  text: { ...FontStylesInter.Medium, ...FontSizeStyles['15_20'], color: ColorTheme.BLACK },
});
