import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { AppearancePressableProps } from '@/base/appearance';
import type { StackSectionsItemsStore } from '@/components/selection';
import { FilterFieldCell, ItemsWrapper } from '@/eav/cells';
import { RelationChips } from '@/eav/fields/relation';
import type { AbstractFilterFormController, FieldViewProps } from '@/eav/forms';
import { choiceCell, FieldValue } from './FieldValue';
import { useFieldUpdate } from './useFieldUpdate';

interface Props<T> extends FieldViewProps<AbstractFilterFormController<StackSectionsItemsStore<T>>> {
  /** Shown at the end while nothing is chosen. */
  icon?: AppearancePressableProps;
  openPicker: (onNewSelectedItems: (items: T[]) => void) => void;
}

/** What is chosen as chips, in a cell that opens a picker with a search. */
export const RelationChipsField = observer(function RelationChipsField<T>(props: Props<T>) {
  const { controller, icon, openPicker } = props;
  const { store, appearance, selected } = controller;
  const update = useFieldUpdate(props);
  const clear = () => {
    store.clear();
    update([]);
  };
  const choose = () =>
    openPicker((items) => {
      store.setSelectedItems(items);
      update(items);
    });
  return (
    <FilterFieldCell {...choiceCell(controller, clear)} defaultRightProps={icon} onPress={choose}>
      {selected ? (
        <ItemsWrapper
          items={store.selectedItems}
          renderItem={(item) => <RelationChips key={store.getKey(item)} title={store.getTitle?.(item)} />}
        />
      ) : (
        <FieldValue placeholder={appearance.placeholder || 'Не заполнено'} />
      )}
    </FilterFieldCell>
  );
}) as <T>(props: Props<T>) => ReactNode;
