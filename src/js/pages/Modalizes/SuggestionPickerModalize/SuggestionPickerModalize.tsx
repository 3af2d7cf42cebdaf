import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import { type ItemsSection, StackSectionsItemsStore } from '@/components/selection';
import { type NewItemsProps, SearchablePicker, type SuggestionPickerInputs } from '@/eav/sheets';
import { PickerCard } from '../picker/PickerCard';

/** A picker. The typed text filters the given sections, and the opener's hook finds further ones for it. */
export default function SuggestionPickerModalize<T>(props: SuggestionPickerInputs<T>) {
  const { newItemsProps } = props;
  return newItemsProps ? <WithLoader {...props} newItemsProps={newItemsProps} /> : <Picker {...props} />;
}

const WithLoader = observer(function WithLoader<T>(
  props: SuggestionPickerInputs<T> & { newItemsProps: NewItemsProps<T> },
) {
  const { useNewItemsLoad, fetchProps, parseJson } = props.newItemsProps;
  const { loading, fetchNewSections } = useNewItemsLoad(fetchProps);
  return (
    <Picker {...props} loading={loading} search={async (text) => parseJson(await fetchNewSections(text))} />
  );
});

interface PickerProps<T> extends SuggestionPickerInputs<T> {
  loading?: boolean;
  search?: (text: string) => Promise<ItemsSection<T>[]>;
}

function Picker<T>({
  storeProps,
  formOptions,
  appearance,
  loading = false,
  search,
  ...props
}: PickerProps<T>) {
  // The hook may return a new function in each render.
  const latest = useRef(search);
  latest.current = search;
  const [picker] = useState(
    () =>
      new SearchablePicker<T>({
        itemsStore: new StackSectionsItemsStore({ ...storeProps, getFilterValue: () => '' }),
        multiple: formOptions.multiple,
        placeholder: appearance.placeholder,
        search: search && ((text) => latest.current!(text)),
      }),
  );
  return (
    <PickerCard
      picker={picker}
      loading={loading}
      autoFocus={Boolean(search)}
      required={formOptions.needToCheckBeforeEditRequiredBeforeUpdate && formOptions.required}
      renderChip={props.renderSelectedItem}
      renderRow={({ item, index, selected, onPress }) => (
        <AppearancePressable
          stateAppearancesType="RelationFilterFieldCell"
          hitSlop={10}
          style={styles.row}
          chosen={selected}
          onPress={onPress}
        >
          {props.renderItem({ item, index, selected })}
        </AppearancePressable>
      )}
      onNewSelectedItems={props.onNewSelectedItems}
    />
  );
}

const styles = StyleSheet.create({
  row: { marginHorizontal: 8, marginBottom: 8, padding: 12 },
});
