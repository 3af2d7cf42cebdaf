import { observer } from 'mobx-react-lite';
import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { afterInteractions } from '@/platform/interactions';
import { DEFAULT_SPACING } from '@/theme';
import { debounceHof } from '@/utils/debounce';
import { applyToggle, waitForToggle, waitingMark } from './waitingToggles';

interface Props<T> {
  item: T;
  /** Whether the field holds the item. */
  isSelected: (item: T) => boolean;
  checkSelected?: (item: T) => boolean;
  getTitle?: (item: T) => string;
  /** Called with the item and its new state, a moment after the last of several quick taps. */
  onPress: (item: T, isMarked: boolean) => void;
  editable?: boolean;
}

/** One choice of a field. It shows a tap at once, and changes the field a moment later. */
export const SelectableChips = observer(function SelectableChips<T>(props: Props<T>) {
  const { item, getTitle, onPress, editable } = props;
  const chip = useMemo(() => {
    const self = {};
    return { self, apply: debounceHof(() => applyToggle(self), 'WRAP_SELECTED') };
  }, []);
  const marked = waitingMark(chip.self) ?? props.isSelected(item);
  const toggle = () => {
    const mark = !marked;
    waitForToggle(chip.self, { mark, apply: () => onPress(item, mark) });
    afterInteractions(chip.apply);
  };
  return (
    <AppearancePressable
      stateAppearancesType={marked ? 'SelectableChips_selected' : 'SelectableChips'}
      pressable={Boolean(editable)}
      additionalPressableProps={{ role: 'checkbox', 'aria-checked': marked }}
      pressableContainerStyle={styles.chip}
      Text={{ title: getTitle?.(item) }}
      onPress={toggle}
    />
  );
});

/** A wrapping row of items. */
export const ItemsWrapper = observer(function ItemsWrapper<T>(props: {
  items: readonly T[];
  renderItem: (item: T) => ReactNode;
}) {
  return <View style={styles.wrapper}>{props.items.map(props.renderItem)}</View>;
});

const styles = StyleSheet.create({
  wrapper: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', flexShrink: 1 },
  chip: { marginRight: DEFAULT_SPACING * 2, marginTop: DEFAULT_SPACING * 2, maxWidth: '100%' },
});
