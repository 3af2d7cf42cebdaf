import { observer } from 'mobx-react-lite';
import type { StackItemStore } from '@/components/selection';
import type { ActionSheetItem } from '@/services/sheets';
import { ActionSheetCell, type ActionSheetCellProps } from './ActionSheetCell';

interface Props extends Omit<ActionSheetCellProps, 'onPress' | 'selected'> {
  store: StackItemStore<ActionSheetItem>;
  /** Called with the row's new selection state. */
  onPress: (item: ActionSheetItem, store: StackItemStore<ActionSheetItem>, selected: boolean) => void;
}

export const MultipleActionSheetCell = observer(function MultipleActionSheetCell({
  store,
  onPress,
  ...cell
}: Props) {
  const selected = store.checkSelected(cell.item);
  return (
    <ActionSheetCell {...cell} selected={selected} onPress={(item) => onPress(item, store, !selected)} />
  );
});
