import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { SvgImage } from '@/base/illustrations';
import { Text } from '@/base/text';
import { BottomSheetWrapper, ModalizeHeader } from '@/components/modalize';
import { links } from '@/platform/links';
import { useWindowSize } from '@/platform/window';
import { NavigationService, type ScreenProps } from '@/services/navigation';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

interface Props extends ScreenProps {
  /** The app's page in the store. */
  storeUrl: string;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    VersionUpdateModalize: { storeUrl: string };
  }
}

/** Asks to update the app; the store opens over it. */
export default function VersionUpdateModalize({ componentId, storeUrl }: Props) {
  const { width, height } = useWindowSize();
  const dismiss = () => void NavigationService.dismissOverlay(componentId);
  return (
    <BottomSheetWrapper
      handleComponent={null}
      paddingTopWhenFullScreen={24}
      onClose={dismiss}
      HeaderComponent={
        <ModalizeHeader
          title="Обновите приложение"
          titleStyle={styles.header}
          needShowLine
          onClosePressed={dismiss}
        />
      }
    >
      <View style={styles.content}>
        <SvgImage name="UpdateVersion" width={width} height={height / 3} />
        <Text style={styles.title}>{'Доступна новая\nверсия приложения'}</Text>
        <Text style={styles.text}>{'Внесли улучшения и исправили\nпару ошибок'}</Text>
        <View style={styles.buttons}>
          <MainButton
            title="Обновить"
            appearanceType="button"
            sizeAppearanceType="button"
            size="medium"
            onPress={() => links.open(storeUrl).catch(() => {})}
          />
          <MainButton
            title="Позже"
            appearanceType="link_button_gray"
            sizeAppearanceType="button"
            size="medium"
            textStyle={styles.later}
            onPress={dismiss}
          />
        </View>
      </View>
    </BottomSheetWrapper>
  );
}

const styles = StyleSheet.create({
  header: { ...FontStylesInter.Medium, ...FontSizeStyles['16_24'], color: ColorTheme.BLACK },
  content: { flex: 1, backgroundColor: ColorTheme.WHITE },
  title: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['20_28'],
    color: ColorTheme.BLACK,
    textAlign: 'center',
  },
  text: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['14_20'],
    color: ColorTheme.BLACK,
    textAlign: 'center',
    marginTop: 16,
  },
  buttons: { marginTop: 'auto', padding: 16, rowGap: 8 },
  later: {
    ...FontStylesInter.Medium,
    ...FontSizeStyles['14_24'],
    color: ColorTheme.BASE_BLUE,
    textAlign: 'center',
  },
});
