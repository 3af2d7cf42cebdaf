import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DefaultOptionCell } from '@/base/cells';
import type { StackSectionsItemsStore } from '@/components/selection';
import { isClearingItem } from '@/eav/sheets';
import { BorderRadius, ColorTheme } from '@/theme';

export const OPTIONS_GAP = 8;

interface BoxProps extends Omit<ComponentProps<typeof DefaultOptionCell>, 'Text' | 'style'> {
  title: string | undefined;
  /** Aligns the title to the left, even without a subtitle or an icon. */
  startsLeft?: boolean;
  /** How many lines the title may take. */
  lines?: number;
}

/** An option of a step. The chosen one has a thicker border and keeps its size. */
export function OptionBox({ title, startsLeft, lines = 3, ...cell }: BoxProps) {
  const chosen = cell.state === 'focused';
  const isCentred = !startsLeft && !cell.subTitle?.text && !cell.iconProps;
  return (
    <DefaultOptionCell
      {...cell}
      Text={{ title, props: { numberOfLines: lines }, style: startsLeft && styles.left }}
      chosen={chosen}
      hitSlop={0}
      style={[styles.box, chosen && styles.chosen, isCentred && styles.centred]}
    />
  );
}

interface OptionProps<Item> {
  item: Item;
  store: StackSectionsItemsStore<Item>;
  multiple: boolean;
  onPress?: (item: Item) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** An option. A press selects it or removes the selection. */
export const WithStoreOptionCell = observer(function WithStoreOptionCell<Item>(props: OptionProps<Item>) {
  const { item, store, multiple } = props;
  const chosen = store.isSelected(item);
  const toggle = () => {
    if (isClearingItem(item)) store.clear();
    else if (!multiple) store.setSelectedItems(chosen ? [] : [item]);
    else if (chosen) store.deleteItem(item);
    else store.addItem(item);
    props.onPress?.(item);
  };
  return (
    <OptionBox
      testID={props.testID}
      title={store.getTitle?.(item)}
      subTitle={{ text: store.getSubtitle?.(item) }}
      state={chosen ? 'focused' : undefined}
      pressableContainerStyle={props.style}
      onPress={toggle}
    />
  );
});

const styles = StyleSheet.create({
  box: {
    flexGrow: 1,
    paddingVertical: 15,
    paddingHorizontal: 11,
    borderWidth: 1,
    borderColor: ColorTheme.BLACK_0_12,
    borderRadius: BorderRadius.Default,
  },
  chosen: { paddingVertical: 14, paddingHorizontal: 10, borderWidth: 2, borderColor: ColorTheme.BLUE_600P },
  // Half of a narrow screen must have room for a word like "недвижимость".
  centred: { paddingHorizontal: 4 },
  left: { textAlign: 'left' },
});
