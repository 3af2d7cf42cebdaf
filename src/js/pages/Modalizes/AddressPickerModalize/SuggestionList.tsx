/*
 * Shows the store's suggestions and, when there are none, the reason why. While loading, a spinner
 * heads the list and the empty state is held back. A pressed row closes the keyboard and hands its
 * suggestion to the store.
 */
import { observer } from 'mobx-react-lite';
import { Keyboard } from 'react-native';
import { FlatList } from '@/base/flatList';
import { useKeyboardHeight } from '@/base/keyboard';
import { Spinner } from '@/base/spinner';
import { Text } from '@/base/text';
import { FailureNote } from '@/components/failure';
import styles from './AddressPickerModalize.styles';
import type { AddressPickerStore } from './AddressPickerStore';
import { YandexCell } from './YandexCell';

/**
 * The least bottom padding: a keyboard height of 0 leaves 160, a height of 300 gives 300.
 */
const BUTTONS = 160;

interface Props {
  picker: AddressPickerStore;
  loading: boolean;
}

/** Covers the map with suggestions for the typed text. */
export const SuggestionList = observer(function SuggestionList({ picker, loading }: Props) {
  // Follows the debounced text, so the wording doesn't flip while the user is still typing.
  const hint = picker.input.debouncedValue
    ? 'По данному запросу ничего не найдено'
    : 'Введите адрес в поле поиска';
  // Enough to scroll the last row above the buttons, or above the keyboard, which covers these.
  const paddingBottom = Math.max(BUTTONS, useKeyboardHeight());
  // A list that still has rows shows neither the failure nor the hint, as this takes the place of
  // an empty list.
  const nothing = picker.hasFailed ? (
    <FailureNote text="Не удалось получить данные" onRetry={picker.suggest} style={styles.failure} />
  ) : (
    <Text style={styles.hint}>{hint}</Text>
  );
  return (
    <FlatList
      data={picker.suggestions}
      style={styles.list}
      contentContainerStyle={{ paddingBottom }}
      keyboardShouldPersistTaps="handled"
      ListHeaderComponent={loading ? <Spinner size="small" style={styles.spinner} /> : null}
      ListEmptyComponent={loading ? null : nothing}
      renderItem={({ item, index }) => (
        <YandexCell
          item={item}
          index={index}
          onPress={(suggestion) => {
            // Taps on rows are handled while the keyboard is open and don't close it, so it is
            // closed here.
            Keyboard.dismiss();
            void picker.pick(suggestion);
          }}
        />
      )}
    />
  );
});
