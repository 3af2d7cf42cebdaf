import { use, useCallback } from 'react';
import type { ApplicationReference, EavModel, EavRecord } from '@/eav/model';
import { type ApplicationInfo, AppRoutesDictionary } from '@/services/navigation';
import { EavPageModelDetailWrapperContext } from './contexts';
import { useEavNavigation } from './useEavNavigation';

interface Creation {
  applicationInfo: ApplicationInfo | ApplicationReference;
}

interface RelatedCreation extends Creation {
  /** The record to which the new one is to refer. */
  fromEavModel: EavModel;
  /** The field of the new record that refers to it, if there are several. */
  customRelationAlias?: string;
}

/** Creates a record and opens its card over the calling screen. */
export function useCreationThenCard<Inputs extends Creation = Creation>(onCreated?: () => void) {
  const { componentId: rootComponentId, toCreation, toRouteCard } = useEavNavigation();
  return useCallback(
    ({ applicationInfo, ...relation }: Inputs) => {
      const route = AppRoutesDictionary.get(applicationInfo.alias);
      if (!route?.creationPage || !rootComponentId) return;
      toCreation({
        componentName: route.creationPage.componentName,
        passProps: {
          ...relation,
          rootComponentId,
          applicationInfo,
          cardDetailConfig: { componentName: route.cardDetail?.componentName ?? '' },
          onNewModel: ({ model, isLate }: { model: Pick<EavRecord, 'id'>; isLate: boolean }) => {
            onCreated?.();
            return isLate || toRouteCard(applicationInfo.alias, model.id, { rootComponentId });
          },
        },
      });
    },
    [rootComponentId, toCreation, toRouteCard, onCreated],
  );
}

/** Creates a record that refers to a card's, and opens it over that card. */
export function useRelatedCreation() {
  const { relationModel, refresh } = use(EavPageModelDetailWrapperContext) ?? {};
  // Without the new record the card would offer to create the same one again.
  const onCreated = useCallback(() => {
    refresh?.();
    void relationModel?.fetchRelation();
  }, [relationModel, refresh]);
  return useCreationThenCard<RelatedCreation>(onCreated);
}
