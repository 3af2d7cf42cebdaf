import { type CardProps, hasGenericCard } from '@/eav/navigation';
import { reportFault } from '@/services/analytics';
import { CardPageModel } from './CardPageModel';
import { getCardConfig, getFooterProps, getHeaderProps, getParseStore } from './cardParts';

/** The model of an opened card: of a record just created, a row of a list, or a record known by its id. */
function makeCardPageModel(cardProps: CardProps): CardPageModel | undefined {
  try {
    if ('cardInitData' in cardProps && cardProps.cardInitData) {
      const { cardInitData, initData } = cardProps;
      const { application, id } = cardInitData;
      return new CardPageModel({ alias: application.alias, card_id: id, initData });
    }
    if ('initData' in cardProps && cardProps.initData) {
      const { alias, initData, card } = cardProps as Extract<CardProps, { alias: string }>;
      return new CardPageModel({ alias, card_id: card.id, initData });
    }
    if ('applicationInfo' in cardProps) {
      return new CardPageModel({ alias: cardProps.applicationInfo.alias, card_id: cardProps.card.id });
    }
  } catch (error) {
    reportFault('EavModelDetailBuilder makeCardPageModel', error);
  }
  return undefined;
}

/** What the generic card is made of, by application. */
export const EavModelDetailBuilder = {
  /** Whether cards of the application open in the generic card, whatever screen their caller names. */
  isSupportThisAlias: ({ alias }: { alias: string }) => hasGenericCard(alias),
  makeCardPageModel,
  getHeaderProps,
  getFooterProps,
  getParseStore,
  getCardConfig,
};
