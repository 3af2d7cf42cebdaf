import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Appearances } from '@/base/appearance/utility';
import { Button } from '@/base/buttons';
import { SvgIcon } from '@/base/icons';
import { NavigationService, useComponentId } from '@/services/navigation';
import { ColorTheme } from '@/theme';
import { navigatorHolder } from './navigatorHolder';

interface Props {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function BackButton({ style, children }: Props) {
  const componentId = useComponentId() ?? '';
  const goBack = () => {
    navigatorHolder.get()?.goBack();
    void NavigationService.pop(componentId);
  };
  return (
    <Button
      appearance={Appearances['text-button']}
      style={[styles.button, style]}
      onPress={goBack}
      aria-label="Назад"
    >
      {() => (
        <>
          <SvgIcon name="ArrowLeft" width={18} height={18} Stroke={ColorTheme.BLACK} />
          {children}
        </>
      )}
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { width: 32, height: 32, paddingHorizontal: 0, justifyContent: 'center' },
});
