import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { SvgImage } from '@/base/illustrations';
import { Text } from '@/base/text';
import { CrashAnalyticsService } from '@/services/analytics';
import { setSignedRoot, setSignInRoot } from '@/services/navigation';
import { session } from '@/stores/mainUser';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

const TITLE = 'Произошла ошибка';

interface Props {
  error: Error;
  resetError(): void;
}

/** Shown instead of a screen that has failed to render. */
export function FallbackComponent({ error, resetError }: Props) {
  // Reported once each time this screen is shown.
  useEffect(() => CrashAnalyticsService.reportError({ error, domain: 'Error' }), []);
  return (
    <View style={styles.page}>
      <SvgImage name="SomethingWrong" />
      <Text style={styles.title}>{TITLE}</Text>
      <Text style={styles.message}>{error.message || TITLE}</Text>
      <MainButton
        title="Вернутся на главную"
        size="large"
        appearanceType="button"
        sizeAppearanceType="button"
        onPress={() => {
          resetError();
          void (session.current === undefined ? setSignInRoot() : setSignedRoot());
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    backgroundColor: ColorTheme.WHITE,
  },
  title: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['28_36'],
    color: ColorTheme.BLACK,
    textAlign: 'center',
    alignSelf: 'stretch',
    marginTop: 16,
  },
  message: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['15_22'],
    color: ColorTheme.BLACK,
    textAlign: 'center',
    alignSelf: 'stretch',
    marginTop: 8,
    marginBottom: 16,
  },
});
