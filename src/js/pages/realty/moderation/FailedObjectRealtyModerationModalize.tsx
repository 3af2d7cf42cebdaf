import { EObjectRealtyStatuses } from '@/configs/object-realty';
import { useComponentId } from '@/services/navigation';
import { ModerationModalizePage, moderationModalizeTemplates } from './ModerationModalizePage';
import { type RefusedModerationInputs, toFixFieldModerationModalize } from './openers';

/** Offers to fill in the fields that the platform requires. */
export default function FailedObjectRealtyModerationModalize(inputs: RefusedModerationInputs) {
  const { model, store, error, onNewModel } = inputs;
  const componentId = useComponentId() ?? '';
  return (
    <ModerationModalizePage
      showBack
      modalData={moderationModalizeTemplates[EObjectRealtyStatuses.moderation]}
      onActionButtonPressed={() =>
        toFixFieldModerationModalize(componentId, { model, store, error, onNewModel })
      }
    />
  );
}
