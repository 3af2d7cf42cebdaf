import type { BannerConfigItem } from '@/eav/forms';
import { AppRoutesDictionary } from '@/services/navigation';
import { AbstractCustomFormInfoBanner } from './AbstractCustomFormInfoBanner';
import { AbstractInfoModel } from './AbstractInfoModel';

export const BannerBuilder = {
  /** Nothing for an application that has no banner. */
  makeBanner({
    alias,
    key,
    component,
  }: Pick<BannerConfigItem, 'alias' | 'key' | 'component'>): AbstractCustomFormInfoBanner | undefined {
    const route = AppRoutesDictionary.get(alias);
    if (!route?.bannerDetail) return undefined;
    const model = new AbstractInfoModel({ ...route.bannerDetail, iconName: route.icon });
    return new AbstractCustomFormInfoBanner({ key, component, model, targetRootData: route });
  },
};
