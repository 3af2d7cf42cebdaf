import { comparer, computed } from 'mobx';
import { useCallback, useEffect, useState } from 'react';
import { useEavNavigation, useOwnWork } from '@/eav/navigation';
import { NavigationService, useComponentId } from '@/services/navigation';
import { useObserved } from '@/utils/useObserved';
import { CardDetailSource, type CardSourceConfig } from './CardDetailSource';
import { cardInformation, toLeadsCardInformation } from './cardInformation';

export interface EavCardDetailInputs extends CardSourceConfig {
  /** The screen to return to. By default the card's own screen is closed. */
  rootComponentId?: string;
}

/** The data for the card's views. Changes redraw the hook's caller, even if that is no observer. */
const shownOf = (source: CardDetailSource) => ({
  cardInitData: source.cardInitData,
  initData: source.initData,
  cardDetailStore: source.fields?.store,
  service_controllers: source.fields?.service_controllers,
  cardInfo: source.cardInfo,
  model_rights: source.cardInitData?.model_rights,
  loading: source.loading,
  failureText: source.failureText,
  updatingCard: source.updatingCard,
  didChangeValues: source.didChangeValues,
  changesBody: source.changesBody,
});

function open(config: CardSourceConfig) {
  const source = new CardDetailSource(config);
  const shown = computed(() => shownOf(source), { keepAlive: true, equals: comparer.shallow });
  return { source, getShown: () => shown.get() };
}

/**
 * The logic behind an application's card screen. The result is the props of the card's shell. A card shows one record;
 * its fields are rebuilt when their configuration changes.
 */
export function useEavCardDetail({ rootComponentId, ...config }: EavCardDetailInputs) {
  const componentId = useComponentId();
  const [{ source, getShown }] = useState(() => open({ ...config, componentId }));
  const shown = useObserved(getShown);
  const { toCardServiceInformation } = useEavNavigation();

  useEffect(() => void source.load(), [source]);
  useOwnWork(source.renew);
  const { mainFormGeneratorConfig, customParseStore, headerFields, additionalFieldControllers } = config;
  useEffect(
    () =>
      source.configure({
        mainFormGeneratorConfig,
        customParseStore,
        headerFields,
        additionalFieldControllers,
      }),
    [source, mainFormGeneratorConfig, customParseStore, headerFields, additionalFieldControllers],
  );

  const {
    refresh,
    applyChanges,
    onEntityUpdate,
    onSpecificEntityUpdate,
    toInitData,
    setCardInitData,
    listRef,
  } = source;
  return {
    ...shown,
    notificationType: config.cardProps.notificationType,
    listRef,
    retry: source.load,
    refresh,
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
