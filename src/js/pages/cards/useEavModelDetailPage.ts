import type { CardPageModel } from '@/eav/cards/generic';
import { cardInformation, toLeadsCardInformation } from '@/eav/cards/source';
import { useEavNavigation } from '@/eav/navigation';

/** Opens what a card does not show itself: the service fields, and the information about the record. */
export function useEavModelDetailPage({ pageModel }: { pageModel: CardPageModel | undefined }) {
  const navigation = useEavNavigation();
  return {
    toCardServiceInformation() {
      const service_controllers = pageModel?.service_controllers;
      if (service_controllers) navigation.toCardServiceInformation({ service_controllers });
    },
    toCardInformation() {
      const record = pageModel?.cardInitData;
      if (record) void toLeadsCardInformation({ params: cardInformation(record) });
    },
  };
}
