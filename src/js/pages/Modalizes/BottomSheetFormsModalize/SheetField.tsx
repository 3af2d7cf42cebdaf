import { useState } from 'react';
import { type AbstractFilterFormController, type FieldEntities, fieldView } from '@/eav/forms';
import { mainUserInfoStore } from '@/stores/mainUserInfo';

interface Props {
  controller: AbstractFilterFormController;
  onEntityUpdate?: (entity: FieldEntities) => void;
  close: () => void;
}

export function SheetField({ controller, onEntityUpdate, close }: Props) {
  const read = () => controller.getEntityForCreate(mainUserInfoStore.user?.id ?? -1, true);
  const [told] = useState(() => ({ entity: JSON.stringify(read()) }));
  const tell = () => {
    const entity = read();
    const written = JSON.stringify(entity);
    // Some views also report when they are first shown: nothing to save yet.
    if (written === told.entity) return;
    told.entity = written;
    onEntityUpdate?.(entity);
  };
  const Field = fieldView(controller.Component);
  return Field ? <Field controller={controller} onOpenNewScreen={close} onUpdate={tell} /> : null;
}
