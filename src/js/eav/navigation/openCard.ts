import type { ApplicationReference, EAVInitApplicationData, EavRecord } from '@/eav/model';
import { prepareScreen } from '@/platform/navigation';
import {
  type ApplicationInfo,
  AppRoutesDictionary,
  type CardScreenName,
  NAVIGATION_COMPONENTS,
} from '@/services/navigation';

/** What a card is opened with: a record just created, a row of a list, or the bare id of a record. */
export type CardProps =
  | { cardInitData: EavRecord; initData?: EAVInitApplicationData | null }
  | { alias: string; statuses?: unknown; initData: EAVInitApplicationData; card: { id: number | string } }
  | {
      card: { id: number | string };
      applicationInfo: ApplicationInfo | ApplicationReference;
      notificationType?: string;
    };

export interface CardPageInputs {
  cardProps: CardProps;
  /** The screen to return to. */
  rootComponentId?: string;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs extends Record<CardScreenName, CardPageInputs> {}
}

/** Applications whose records the generic card shows, whatever screen the caller names. */
const genericCards: ReadonlySet<string> = new Set([
  'bid',
  'task',
  'order-marketing',
  'moderation',
  'contact',
  'order-lawyer',
  'external-object',
  'user',
]);

export const hasGenericCard = (alias = '') => genericCards.has(alias);

const aliasOf = (card: CardProps): string | undefined => {
  if ('cardInitData' in card && card.cardInitData) return card.cardInitData.application.alias;
  if ('initData' in card && card.initData) return card.initData.application.alias;
  return 'applicationInfo' in card ? card.applicationInfo?.alias : undefined;
};

/** Where a link to the record of a card leads; undefined for any other screen. */
export function cardAddress({ cardProps }: Partial<CardPageInputs>): string | undefined {
  const alias = cardProps && aliasOf(cardProps);
  const { id } = (cardProps && ('card' in cardProps ? cardProps.card : cardProps.cardInitData)) ?? {};
  return AppRoutesDictionary.get(alias ?? '')?.cardDetail && id ? `/${alias}/${id}` : undefined;
}

const screenOf = (componentName: string, alias: string | undefined) =>
  hasGenericCard(alias) ? NAVIGATION_COMPONENTS.EavModelDetailPage.name : componentName;

export const cardScreen = (componentName: string, cardProps: CardProps) =>
  screenOf(componentName, aliasOf(cardProps));

/** Loads an application's card before the press that opens it. A failure is reported only after the press. */
export function prepareCard(componentName: string, alias: string) {
  prepareScreen(screenOf(componentName, alias)).catch(() => {});
}

export const cardPropsByAlias = (alias: string, id: number | string): CardProps | undefined => {
  const route = AppRoutesDictionary.get(alias);
  return route && { card: { id }, applicationInfo: route.applicationInfo };
};
