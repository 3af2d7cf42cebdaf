import type { CardPageModel } from '@/eav/cards/generic';
import { cardInformation, toLeadsCardInformation } from '@/eav/cards/source';
import { useEavNavigation } from '@/eav/navigation';

/** What a card says of its record beside the fields it shows. */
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
