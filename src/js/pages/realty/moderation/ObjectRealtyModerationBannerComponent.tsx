import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { EObjectRealtyStatuses } from '@/configs/object-realty';
import { DefaultInfoBanner, type InfoBanner } from '@/eav/cards/banners';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { BorderRadius, ColorTheme, DEFAULT_SPACING, Typography } from '@/theme';
import { MomentFormats } from '@/utils/dates';
import { inZone } from '@/utils/zones';
import { BannerSkeleton, useIsModerationKnown, useModerationRecord, useOwnObjectCard } from './cardBanners';
import { logModeration } from './logModeration';
import { type ModerationInputs, toSendToModerationModalize } from './openers';

const neverSent: InfoBanner = {
  backgroundColor: ColorTheme.BASE_BLUE,
  label: 'Разместите объект на досках',
  iconName: 'Eye',
  description: 'Запустите модерацию и получите одобрение на размещение',
  actionLabel: 'На модерацию',
};

const sentBack: InfoBanner = {
  backgroundColor: ColorTheme.Red_600P,
  label: 'Модерация не пройдена',
  iconName: 'Warning',
  description: 'Ошибки в параметрах объекта',
  actionLabel: '',
};

const running = (until: string | undefined): InfoBanner => ({
  backgroundColor: ColorTheme.YELLOW_900,
  label: 'Идет модерация',
  iconName: 'History',
  description: until ? `Планируем закончить до ${until}` : '',
  actionLabel: until ? 'Подробнее' : '',
});

const Button = (props: { title: string; color: string; ground: string; onPress: () => void }) => (
  <AppearancePressable
    stateAppearancesType="default"
    hitSlop={2}
    pressableContainerStyle={styles.half}
    style={[styles.button, { backgroundColor: props.ground }]}
    Text={{ title: props.title, style: [Typography.button.m, { color: props.color }] }}
    onPress={props.onPress}
  />
);

/** A draft with a moderation was sent back by the moderator. */
const ObjectRealtyModerationBannerInfoTemplate = observer(function ObjectRealtyModerationBannerInfoTemplate(
  inputs: ModerationInputs,
) {
  const moderation = useModerationRecord();
  const send = () => {
    logModeration('send_start');
    void toSendToModerationModalize(inputs);
  };
  if (!moderation) return <DefaultInfoBanner model={neverSent} onPress={send} />;
  return (
    <DefaultInfoBanner model={sentBack}>
      <View style={styles.buttons}>
        <Button title="Повторить" color={ColorTheme.BLACK} ground={ColorTheme.WHITE} onPress={send} />
        <Button
          title="Подробнее"
          color={ColorTheme.WHITE}
          ground={ColorTheme.WHITE_0_16}
          onPress={moderation.open}
        />
      </View>
    </DefaultInfoBanner>
  );
});

const ObjectRealtyModerationBannerInfoModeration = observer(
  function ObjectRealtyModerationBannerInfoModeration() {
    const { plannedEnd, open } = useModerationRecord() ?? {};
    const until =
      plannedEnd && inZone(plannedEnd, mainUserInfoStore.timezone).format(MomentFormats.BEAUTIFUL_DATETIME);
    return <DefaultInfoBanner model={running(until)} onPress={until ? open : undefined} />;
  },
);

/** Shows the agent of an unpublished object the state of its moderation. */
export const ObjectRealtyModerationBannerComponent = observer(
  function ObjectRealtyModerationBannerComponent() {
    const card = useOwnObjectCard();
    const isModerationKnown = useIsModerationKnown();
    if (!card) return null;
    const { loading, ...inputs } = card;
    if (loading || !isModerationKnown) return <BannerSkeleton />;
    const { id } = card.model.status;
    if (id === EObjectRealtyStatuses.draft) return <ObjectRealtyModerationBannerInfoTemplate {...inputs} />;
    return id === EObjectRealtyStatuses.moderation ? <ObjectRealtyModerationBannerInfoModeration /> : null;
  },
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', columnGap: DEFAULT_SPACING * 2, marginTop: DEFAULT_SPACING },
  half: { flex: 1 },
  button: { height: 40, justifyContent: 'center', borderRadius: BorderRadius.Default },
});
