/*
 * Draws an item as a checkbox row whose state is read from the shared store. A press doesn't
 * change the store here; it reports the wanted state, and the owner decides what to do with it.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import type { SectionsStore } from '@/components/selection';
import { ColorTheme, GlobalStyles } from '@/theme';

interface Props<T> {
  item: T;
  store: SectionsStore<T>;
  getTitle: (item: T) => string;
  /** Called with the item's new selection state. */
  onPressExpanded: (item: T, selected: boolean) => void;
  /** Shown instead of the title. */
  children?: ReactNode;
}

/**
 * `observer` loses the type parameter, so the cast at the end brings it back for callers. Null or
 * undefined `children` give way to the title.
 */
export const ChooseItemCell = observer(function ChooseItemCell<T>(props: Props<T>) {
  const { item, store, getTitle, onPressExpanded, children } = props;
  // Read inside the observer, so a change of selection redraws the row. An unselected item reports
  // `true` when pressed, a selected one `false`.
  const selected = store.isSelected(item);
  return (
    <DefaultCell
      stateAppearances={DefaultCellAppearances.cell}
      additionalPressableProps={{ role: 'checkbox', 'aria-checked': selected }}
      onPress={() => onPressExpanded(item, !selected)}
      Left={
        <SvgIcon
          name={selected ? 'CheckboxDone' : 'Checkbox'}
          Stroke={selected ? ColorTheme.BLUE_100P : ColorTheme.DARK_GREY}
        />
      }
    >
      {children ?? <Text style={GlobalStyles.FieldText}>{getTitle(item)}</Text>}
    </DefaultCell>
  );
}) as <T>(props: Props<T>) => ReactNode;
