import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgIcon } from '@/base/icons';
import { useKeyboardHeight, ZemlarKeyboardAvoidingView } from '@/base/keyboard';
import { ScrollView } from '@/base/scrolling';
import { GRADIENT, ICON_COLOR } from '@/pages/preview';
import { TransitionText } from '@/platform/motion';
import {
  type ScreenOptions,
  type ScreenProps,
  useNavigationStatusBarAppearance,
} from '@/services/navigation';
import { Color, ColorTheme, Typography } from '@/theme';
import { AuthForm } from './AuthForm';
import { SafeAreaViewOuter } from './SafeAreaViewOuter';
import { SigninState } from './SigninState';

export const options: ScreenOptions = { statusBar: { backgroundColor: ColorTheme.BLUE_0_08 } };

const LOGO = 47;

/** Hidden while the keyboard is open, to leave its space to the form. */
function Invitation() {
  const isKeyboardVisible = useKeyboardHeight() > 0;
  return (
    <TransitionText
      transition={{ of: ['opacity'], duration: 200, curve: 'ease-out' }}
      style={[styles.invitation, isKeyboardVisible && styles.givingWay]}
    >
      Авторизируйтесь, чтобы начать работу в приложении
    </TransitionText>
  );
}

/** The first screen for a user without a valid session. */
export default function Signin({ componentId }: ScreenProps) {
  const [state] = useState(() => new SigninState());
  useNavigationStatusBarAppearance({ backgroundColor: GRADIENT[0] });
  return (
    <LinearGradient colors={GRADIENT} style={styles.page}>
      <SafeAreaViewOuter setSafeArea={state.setSafeArea}>
        <ZemlarKeyboardAvoidingView style={styles.page}>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            bounces={false}
            contentContainerStyle={styles.content}
          >
            <View style={styles.upper}>
              <SvgIcon name="ZQLogo" width={LOGO} height={LOGO} Stroke={ICON_COLOR} fill={ICON_COLOR} />
              <Invitation />
            </View>
            <View style={styles.lower} onLayout={state.setSpaceByNativeEvent}>
              <AuthForm signinState={state} componentId={componentId} />
            </View>
          </ScrollView>
        </ZemlarKeyboardAvoidingView>
      </SafeAreaViewOuter>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // If a long message needs more space, the page scrolls.
  content: { flexGrow: 1, paddingHorizontal: 16 },
  upper: { paddingVertical: 12 },
  invitation: { ...Typography.display.s, maxWidth: 312, marginTop: 24, color: Color.text.on_color_primary },
  givingWay: { position: 'absolute', top: 12 + LOGO, opacity: 0 },
  lower: { marginTop: 'auto' },
});
