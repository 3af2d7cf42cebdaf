import type { ReactElement } from 'react';
import type { ChoiceController } from '@/eav/cells';
import { toChooseMultipleModalize } from '@/services/sheets';

/** Offers all choices of a field in a sheet, and gives the field what was chosen. */
export const chooseItems = <T>(
  { store, appearance, formOptions }: ChoiceController<T>,
  onChosen: (items: T[]) => void,
  renderCellContent?: (item: T) => ReactElement,
) =>
  toChooseMultipleModalize<T>({
    sections: store.sections,
    header: { title: appearance.header?.title?.text || 'Выберите' },
    getKey: store.getKey,
    getTitle: (item) => store.getTitle?.(item) ?? '',
    selectedKeys: store.selectedKeys,
    multiple: formOptions.multiple,
    renderCellContent,
    onNewKeys: (keys) => {
      store.setKeys(keys);
      onChosen(store.selectedItems);
    },
  });
