import { comparer, computed, reaction } from 'mobx';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { useEavNavigation } from '@/eav/navigation';
import { NavigationService, useComponentId } from '@/services/navigation';
import { CardDetailSource, type CardSourceConfig } from './CardDetailSource';
import { cardInformation, toLeadsCardInformation } from './cardInformation';

export interface EavCardDetailInputs extends CardSourceConfig {
  /** The screen to return to; without one only the card's own is left. */
  rootComponentId?: string;
}

/** What the card's views read; whoever calls the hook is redrawn with it, also when it observes nothing. */
const shownOf = (source: CardDetailSource) => ({
  cardInitData: source.cardInitData,
  initData: source.initData,
  cardDetailStore: source.fields?.store,
  service_controllers: source.fields?.service_controllers,
  cardInfo: source.cardInfo,
  model_rights: source.cardInitData?.model_rights,
  loading: source.loading,
  updatingCard: source.updatingCard,
  didChangeValues: source.didChangeValues,
  changesBody: source.changesBody,
});

function open(config: CardSourceConfig) {
  const source = new CardDetailSource(config);
  const shown = computed(() => shownOf(source), { keepAlive: true, equals: comparer.shallow });
  return {
    source,
    getShown: () => shown.get(),
    listen: (changed: () => void) => reaction(() => shown.get(), changed),
  };
}

/**
 * The logic behind an application's card screen, for as long as it is open. The result is what the card's shell takes.
 * Later changes of the inputs are not seen: a card shows one record.
 */
export function useEavCardDetail({ rootComponentId, ...config }: EavCardDetailInputs) {
  const [{ source, getShown, listen }] = useState(() => open(config));
  const shown = useSyncExternalStore(listen, getShown);
  const { toCardServiceInformation } = useEavNavigation();
  const componentId = useComponentId();

  useEffect(() => void source.load(), [source]);

  const { applyChanges, onEntityUpdate, onSpecificEntityUpdate, toInitData, setCardInitData, listRef } =
    source;
  return {
    ...shown,
    notificationType: config.cardProps.notificationType,
    listRef,
    applyChanges,
    onEntityUpdate,
    onSpecificEntityUpdate,
    toInitData,
    setCardInitData,
    toCardInformation: useCallback(() => {
      const { cardInitData } = source;
      if (cardInitData) void toLeadsCardInformation({ params: cardInformation(cardInitData) });
    }, [source]),
    toCardServiceInformation: useCallback(() => {
      const { cardInitData, fields } = source;
      if (cardInitData) toCardServiceInformation({ service_controllers: fields?.service_controllers });
    }, [source, toCardServiceInformation]),
    onSpecificBack: useCallback(() => {
      if (rootComponentId) void NavigationService.popTo(rootComponentId);
      else if (componentId) void NavigationService.pop(componentId);
    }, [rootComponentId, componentId]),
  };
}

export type EavCardDetailResult = ReturnType<typeof useEavCardDetail>;
