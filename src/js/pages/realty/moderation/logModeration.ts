import { objectRealtyAlias } from '@/configs/object-realty';
import { AnalyticsService, E_MODERATION_ACTION, E_MODERATION_TYPE } from '@/services/analytics';

export const logModeration = (action: keyof typeof E_MODERATION_ACTION) =>
  AnalyticsService.logEavModerationEvent({
    route_alias: objectRealtyAlias,
    type: E_MODERATION_TYPE.banner,
    action: E_MODERATION_ACTION[action],
  });
