import { type AnalyticsParams, analytics } from '@/platform/analytics';
import { settings } from '@/platform/device';
import { CurrentEnvironment } from '@/services/environment';
import { AnalyticEventStringBuilder } from './AnalyticEventStringBuilder';
import { AnalyticsEventBuilder } from './AnalyticsEventBuilder';
import type { E_MODERATION_TYPE } from './events';

/** Users whose actions are not counted, such as developers. */
export const DEVELOPERS_IGNORE_USER_IDS: ReadonlySet<number> = new Set(settings.analyticsIgnoreUserIds);

interface ActionEvent {
  route_alias?: string;
  action?: string;
}
interface RelationEvent extends ActionEvent {
  relation_alias?: string;
}

const event = () => new AnalyticEventStringBuilder();

/** Sends events and the user's id and roles to analytics. All but the id are sent only if `canLog` allows. */
export class AnalyticsService {
  static userId?: number;
  static ignoreUserIds = new Set(DEVELOPERS_IGNORE_USER_IDS);

  static init(userId?: number) {
    if (userId) {
      analytics.setUserId(String(userId));
      analytics.setUserProperty('userId', String(userId));
    }
    AnalyticsService.userId = userId;
  }

  static clear() {
    AnalyticsService.userId = undefined;
  }

  static canLog(): boolean {
    const { userId, ignoreUserIds } = AnalyticsService;
    return CurrentEnvironment.logAnalytics && !(userId !== undefined && ignoreUserIds.has(userId));
  }

  static setRoles(roles?: string[]) {
    if (roles) AnalyticsService.setUserProperty('roles', roles.join(','));
  }

  static setIsAgent(isAgent?: boolean) {
    if (isAgent !== undefined) AnalyticsService.setUserProperty('isAgent', String(isAgent));
  }

  static setUserProperty(name: string, value: string) {
    if (AnalyticsService.canLog()) analytics.setUserProperty(name, value);
  }

  static logEvent(name?: string, params?: AnalyticsParams) {
    if (!name || !AnalyticsService.canLog()) return;
    try {
      const shaped = new AnalyticsEventBuilder({ string: name }).reduceString().formatEventString().build();
      analytics.logEvent(shaped, params);
    } catch {
      // An analytics failure must never affect the user's action.
    }
  }

  private static log(built: AnalyticEventStringBuilder) {
    const { event, params } = built.build();
    AnalyticsService.logEvent(event, params);
  }

  static logListActionEvent({ route_alias, action }: ActionEvent) {
    AnalyticsService.log(event().addListActionStr(action).addRouteAliasParam(route_alias));
  }

  static logRelationActionEvent({ route_alias, relation_alias, action }: RelationEvent) {
    AnalyticsService.log(
      event()
        .addRelationActionStr(action)
        .addRouteAliasParam(route_alias)
        .addRelationAliasParam(relation_alias),
    );
  }

  static logActionEvent({ route_alias, relation_alias, action }: RelationEvent) {
    AnalyticsService.log(
      event().addActionStr(action).addRouteAliasParam(route_alias).addRelationAliasParam(relation_alias),
    );
  }

  static logEavActionEvent({ route_alias, action }: ActionEvent) {
    AnalyticsService.log(event().addEavActionStr(action).addRouteAliasParam(route_alias));
  }

  static logCommunicationActionEvent({ route_alias, action }: ActionEvent) {
    AnalyticsService.log(event().addCommunicationActionStr(action).addRouteAliasParam(route_alias));
  }

  static logExternalObjectActionEvent({ action }: Pick<ActionEvent, 'action'>) {
    AnalyticsService.log(event().addExternalObjectActionStr(action).addRouteAliasParam('external-object'));
  }

  static logEavTabActionEvent({ route_alias, action, tab }: ActionEvent & { tab?: string }) {
    AnalyticsService.log(
      event().addEavActionStr(action).addCustomStringStr(tab).addRouteAliasParam(route_alias),
    );
  }

  static logEavModerationEvent({
    route_alias,
    type,
    action,
    postfix,
  }: ActionEvent & { type?: `${E_MODERATION_TYPE}`; postfix?: string }) {
    AnalyticsService.log(
      event()
        .addModerationActionStr(action)
        .addCustomStringStr(postfix)
        .addRouteAliasParam(route_alias)
        .addModerationTypeParam(type),
    );
  }

  static logEavObjectRealtyEvent({ route_alias, action, postfix }: ActionEvent & { postfix?: string }) {
    AnalyticsService.log(
      event().addObjectRealtyActionStr(action).addCustomStringStr(postfix).addRouteAliasParam(route_alias),
    );
  }
}
