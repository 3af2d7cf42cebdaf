import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { EObjectRealtyStatuses } from '@/configs/object-realty';
import { NavigationService, useComponentId } from '@/services/navigation';
import { localNotifyService } from '@/services/toasts';
import { ModerationModalizePage, moderationModalizeTemplates } from './ModerationModalizePage';
import { ModerationRequest, NOT_SENT } from './ModerationRequest';
import { type ModerationInputs, toFailedModerationModalize } from './openers';

/** Asks whether the owner's consent was added, and sends the object. */
export default observer(function AbstractObjectRealtyModalize({
  model,
  store,
  onNewModel,
}: ModerationInputs) {
  const inputs = { model, store, onNewModel };
  const componentId = useComponentId() ?? '';
  const [request] = useState(() => new ModerationRequest(inputs));

  const send = () =>
    request.send({
      sent: () => NavigationService.dismissModal(componentId),
      // If the user has left the sheet, a toast must say that the object was not sent.
      refused: (error) =>
        NavigationService.isInUse(componentId)
          ? toFailedModerationModalize(componentId, { ...inputs, error })
          : localNotifyService.showError(NOT_SENT),
    });
  return (
    <ModerationModalizePage
      modalData={moderationModalizeTemplates[EObjectRealtyStatuses.draft]}
      loading={request.sending}
      onActionButtonPressed={send}
    />
  );
});
