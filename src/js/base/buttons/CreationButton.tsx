import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Appearances } from '@/base/appearance/utility';
import { Text } from '@/base/text';
import { ColorTheme, GlobalStyles, Typography } from '@/theme';
import { Button, type ButtonProps } from './Button';

export interface CreationButtonProps extends Pick<ButtonProps, 'title' | 'onPress' | 'loading'> {
  containerStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

export const CreationButton = memo(function CreationButton(props: CreationButtonProps) {
  const { title, containerStyle, buttonStyle, contentStyle, ...button } = props;
  return (
    <View style={containerStyle}>
      <Button appearance={Appearances.default} style={buttonStyle} aria-label={title} {...button}>
        {() => (
          <View style={[GlobalStyles.CenterRow, contentStyle]}>
            {!!title && <Text style={styles.title}>{title}</Text>}
          </View>
        )}
      </Button>
    </View>
  );
});

const styles = StyleSheet.create({
  title: { ...Typography.button.l, color: ColorTheme.WHITE },
});
