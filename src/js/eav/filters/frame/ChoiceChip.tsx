import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { StackSectionsItemsStore } from '@/components/selection';
import { type ChoiceController, FilterChips, useChipTitle } from '@/eav/cells';
import type { AbstractFilterFormController, FieldViewProps } from '@/eav/forms';
import { chooseItems } from './chooseItems';
import { useFieldUpdate } from './useFieldUpdate';

interface Props<T> extends FieldViewProps<AbstractFilterFormController<StackSectionsItemsStore<T>>> {
  /** Opens another picker instead of the plain sheet, for many choices. */
  openPicker?: (onNewSelectedItems: (items: T[]) => void) => void;
}

/** The chip above a list whose press offers the field's choices. */
export const ChoiceChip = observer(function ChoiceChip<T>({ openPicker, ...props }: Props<T>) {
  const { controller } = props;
  const { store } = controller;
  const { title } = useChipTitle<T>({ controller });
  const update = useFieldUpdate(props);
  const choose = () => {
    if (!openPicker) return chooseItems(controller as ChoiceController<T>, update);
    openPicker((items) => {
      store.setSelectedItems(items);
      update(items);
    });
  };
  return <FilterChips selected={store.selected} title={title} onPress={choose} />;
}) as <T>(props: Props<T>) => ReactNode;
