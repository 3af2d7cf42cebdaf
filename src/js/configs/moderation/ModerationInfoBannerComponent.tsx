/*
 * Draws the moderation banner with the shared result banner and reports a press on it to
 * analytics.
 */
import { use } from 'react';
import { ResultInfoBannerComponent } from '@/eav/cards/banners';
import type { FieldViewProps } from '@/eav/forms';
import { EavPageModelDetailWrapperContext } from '@/eav/navigation';
import { AnalyticsService } from '@/services/analytics';
import type { ModerationInfoBannerComponentModel } from './ModerationInfoBannerComponentModel';

export function ModerationInfoBannerComponent({
  controller,
}: FieldViewProps<ModerationInfoBannerComponentModel>) {
  // The alias comes from the page around the banner. Where there is no such page or its data is
  // missing, the event still goes out, with route_alias undefined.
  const record = use(EavPageModelDetailWrapperContext)?.cardInitData;
  return (
    <ResultInfoBannerComponent
      controller={controller}
      onPress={() =>
        AnalyticsService.logEavModerationEvent({
          route_alias: record?.application.alias,
          type: 'banner',
          action: 'more',
          postfix: controller.google_analytic_postfix,
        })
      }
    />
  );
}
