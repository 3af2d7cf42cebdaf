/*
 * Opens a suggestion sheet for metro stations and passes the picked one to the caller. The
 * stations are loaded through `useUndergrounds`, their reply is turned into one section, and each
 * is drawn as a row with its title.
 */
import { CheckBoxCell } from '@/base/checkBox';
import { Text } from '@/base/text';
import { type FoundStation, useUndergrounds } from '@/eav/addresses';
import { toSuggestionPickerModalize } from '@/eav/sheets';
import { asRecord, readEach } from '@/services/answers';
import { GlobalStyles } from '@/theme';

/**
 * Takes no parameters, so nothing that the sheet may pass to this hook reaches `useUndergrounds`.
 */
const useNewItemsLoad = () => useUndergrounds();

/** Finds a metro station by its name. */
export const pickStation = (onPicked: (station: FoundStation) => void) =>
  toSuggestionPickerModalize<FoundStation>({
    storeProps: {
      sections: [],
      selectedItems: [],
      getKey: ({ id }) => String(id),
      getTitle: ({ title }) => title,
    },
    renderItem: ({ item }) => <CheckBoxCell pressable={false} title={{ text: item.title }} />,
    renderSelectedItem: ({ id, title }) => (
      <Text key={id} style={GlobalStyles.FieldText}>
        {title}
      </Text>
    ),
    formOptions: { multiple: false, required: false, needToCheckBeforeEditRequiredBeforeUpdate: false },
    appearance: { placeholder: 'Метро' },
    newItemsProps: {
      useNewItemsLoad,
      fetchProps: undefined,
      // The stations are expected under `data` in the reply. The cast only informs the compiler;
      // the entries are read one by one through `readEach` and `asRecord`.
      parseJson: (reply) => [
        { key: '0', data: readEach('A metro station', (reply as { data?: FoundStation[] }).data, asRecord) },
      ],
    },
    // Since `required` is false, the selection may be empty. `onPicked` is not called then.
    onNewSelectedItems: ([station]) => {
      if (station) onPicked(station);
    },
  });
