import type { AbstractFieldRelationFormController } from '@/eav/forms';
import { useRelationRoute } from '@/eav/navigation';
import type { RelationItemModel } from '@/eav/relations';
import { localNotifyService } from '@/services/toasts';

interface Options {
  controller: AbstractFieldRelationFormController;
  /** Lets the user choose other records. */
  change: () => void;
  onOpenNewScreen?: () => void;
}

/** What a press on a record of the field does. */
export function useRecordActions({ controller, change, onOpenNewScreen }: Options) {
  const { checkRelationItem } = useRelationRoute({ onOpenNewScreen });
  return (item: RelationItemModel) => {
    const couldEdit = controller.editable;
    const refuse = () => void localNotifyService.showWarning('Нельзя редактировать');
    checkRelationItem({ item, couldEdit, onChange: couldEdit ? change : refuse });
  };
}
