import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { FailureNote } from '@/components/failure';
import { EObjectRealtyStatuses, objectRealtyAlias } from '@/configs/object-realty';
import { DefaultInfoBanner, type InfoBanner } from '@/eav/cards/banners';
import { AnalyticsService, E_OBJECT_REALTY_ACTION } from '@/services/analytics';
import { NavigationService, NAVIGATION_COMPONENTS as SCREENS, useComponentId } from '@/services/navigation';
import { ColorTheme, DEFAULT_SPACING } from '@/theme';
import { BannerSkeleton, useModerationRecord, useOwnObjectCard } from '../moderation';
import type { AbstractCustomObjectRealtyAddInfoBanner } from './AbstractCustomObjectRealtyAddInfoBanner';

export interface AdvertsInputs {
  controller: AbstractCustomObjectRealtyAddInfoBanner;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    ObjectRealtyAddList: AdvertsInputs;
  }
}

const good = { backgroundColor: ColorTheme.Green_600, actionLabel: 'Подробнее' };

const waiting: InfoBanner = {
  ...good,
  label: 'Модерация пройдена',
  iconName: 'History',
  description: 'Ожидает размещения на площадках',
};

const active = (count: number): InfoBanner => ({
  ...good,
  label: 'Реклама активна',
  iconName: 'ShieldDone',
  description: `Рекламируется на ${count} досках`,
});

const stopped: InfoBanner = {
  backgroundColor: ColorTheme.Red_600P,
  label: 'Реклама остановлена',
  iconName: 'Warning',
  description: 'Проверьте рекламные объявления',
  actionLabel: 'Подробнее',
};

const ObjectRealtyAddBannerWaiting = observer(function ObjectRealtyAddBannerWaiting() {
  const moderation = useModerationRecord();
  return <DefaultInfoBanner model={waiting} hideActionLabel={!moderation} onPress={moderation?.open} />;
});

/** Shows the agent of an active object the state of its adverts. */
export const ObjectRealtyAddBannerComponent = observer(function ObjectRealtyAddBannerComponent({
  controller,
}: AdvertsInputs) {
  const card = useOwnObjectCard();
  const componentId = useComponentId();
  const { adds, state } = controller;
  if (card?.model.status.id !== EObjectRealtyStatuses.active) return null;
  if (card.loading || state === 'loading') return <BannerSkeleton />;
  if (state === 'failed') {
    const retry = () => controller.fetchAdds(controller.bidId);
    return (
      <FailureNote text="Не удалось загрузить сведения о рекламе" onRetry={retry} style={styles.failed} />
    );
  }
  if (adds.length === 0) return <ObjectRealtyAddBannerWaiting />;

  const showLinks = () => {
    AnalyticsService.logEavObjectRealtyEvent({
      route_alias: objectRealtyAlias,
      action: E_OBJECT_REALTY_ACTION.add_list,
    });
    const passProps: AdvertsInputs = { controller };
    void NavigationService.push(componentId ?? '', { name: SCREENS.ObjectRealtyAddList.name, passProps });
  };
  return (
    <DefaultInfoBanner
      model={adds.some(({ isError }) => isError) ? stopped : active(adds.length)}
      onPress={showLinks}
    />
  );
});

const styles = StyleSheet.create({ failed: { marginTop: DEFAULT_SPACING * 4 } });
