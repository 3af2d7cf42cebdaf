import type { EavModel } from '@/eav/model';
import { ViolateContentItem, violentContentService } from '@/stores/violentContent';

interface Inputs {
  cardInitData?: EavModel;
  model_rights?: EavModel['model_rights'];
}

/** Whether the card's content may be shown, and the text to show instead. The caller must be an observer. */
export function useEavPageModelDetailWrapperAccess({ cardInitData, model_rights }: Inputs) {
  if (model_rights?.view !== 1) return { hasAccess: false, noAccessText: 'Доступ запрещен' };
  const isHidden =
    cardInitData !== undefined &&
    !violentContentService.isShownViolentContent &&
    violentContentService.checkIncompatibleFN(ViolateContentItem.fromModel(cardInitData));
  return isHidden
    ? { hasAccess: false, noAccessText: 'Есть нежелательный контент' }
    : { hasAccess: true, noAccessText: '' };
}
