import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppearancePressable } from '@/base/appearance';
import { partHeading } from '@/base/headings';
import { SvgImage, type SvgImageName } from '@/base/illustrations';
import { ScrollView } from '@/base/scrolling';
import { Text } from '@/base/text';
import { TopBar } from '@/base/topBar';
import { EObjectRealtyStatuses } from '@/configs/object-realty';
import { NavigationService, useComponentId } from '@/services/navigation';
import { BorderRadius, Color, ColorTheme, Typography } from '@/theme';

export const MODERATION_TITLE = 'Отправить на модерацию';

interface Question {
  label: string;
  description: string;
  imageTitle?: SvgImageName;
  blueButtonLabel: string;
  opacityButtonLabel: string;
}

/** By status: the question before an object is sent, and the one after the platform has refused it. */
export const moderationModalizeTemplates = {
  [EObjectRealtyStatuses.draft]: {
    label: 'Согласие от собственника добавлено к заявке?',
    description: 'Без его согласия объект не\nпройдет модерацию',
    imageTitle: 'PersonalData',
    blueButtonLabel: 'Да, продолжить',
    opacityButtonLabel: 'Нет',
  },
  [EObjectRealtyStatuses.moderation]: {
    label: 'У вашего объекта заполнены не все параметры',
    description: 'Вы можете заполнить их сейчас или повторить   модерацию позже',
    imageTitle: 'CheckList',
    blueButtonLabel: 'Заполнить сейчас',
    opacityButtonLabel: 'Не заполнять',
  },
} satisfies Record<number, Question>;

interface Props {
  modalData: Question;
  onActionButtonPressed: () => void;
  loading?: boolean;
  showBack?: boolean;
}

/** A question before a moderation. The user can continue or cancel it. */
export function ModerationModalizePage({ modalData, onActionButtonPressed, loading, showBack }: Props) {
  const { label, description, imageTitle = 'CheckList', blueButtonLabel, opacityButtonLabel } = modalData;
  const componentId = useComponentId() ?? '';
  const { bottom } = useSafeAreaInsets();
  const close = () => void NavigationService.dismissModal(componentId);
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <TopBar title={MODERATION_TITLE} showBack={showBack} onSpecificBack={showBack ? undefined : close} />
      <ScrollView contentContainerStyle={styles.question}>
        <SvgImage name={imageTitle} />
        <Text {...partHeading} style={styles.label}>
          {label}
        </Text>
        <Text style={styles.description}>{description}</Text>
      </ScrollView>
      <View style={styles.buttons}>
        <AppearancePressable
          stateAppearancesType="primary_button"
          hitSlop={0}
          style={styles.button}
          Text={{ title: blueButtonLabel, style: Typography.button.l }}
          onPress={onActionButtonPressed}
        >
          {loading && <ActivityIndicator color={ColorTheme.WHITE} />}
        </AppearancePressable>
        <AppearancePressable
          stateAppearancesType="default"
          hitSlop={0}
          style={[styles.button, styles.quiet]}
          Text={{ title: opacityButtonLabel, style: styles.quietText }}
          onPress={close}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  question: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', rowGap: 12, padding: 24 },
  label: { ...Typography.title.xl, textAlign: 'center', color: ColorTheme.BLACK },
  description: { ...Typography.paragraph.s, textAlign: 'center', color: Color.text.secondary },
  buttons: { rowGap: 8, padding: 16 },
  button: { height: 48, justifyContent: 'center', columnGap: 8, borderRadius: BorderRadius.Default },
  quiet: { backgroundColor: ColorTheme.BLUE_0_08 },
  quietText: { ...Typography.button.l, color: ColorTheme.BASE_BLUE },
});
