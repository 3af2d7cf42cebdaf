import { observer } from 'mobx-react-lite';
import { ModalizeFooter } from '@/components/modalize';
import type { PendingChoice } from '@/utils/PendingChoice';

interface Props {
  picker: {
    readonly itemsStore: { readonly selected: boolean };
    readonly choice: PendingChoice;
    clear: () => void;
  };
  /** If true, an empty choice cannot be applied. */
  required?: boolean;
  onApply: () => void;
  supportBottomSafeArea?: boolean;
  /** The first part of the buttons' names for automated tests. */
  testID?: string;
}

export const PickerFooter = observer(function PickerFooter({
  picker,
  required,
  onApply,
  testID,
  supportBottomSafeArea,
}: Props) {
  const { itemsStore, choice, clear } = picker;
  return (
    <ModalizeFooter
      needToShowLine
      supportBottomSafeArea={supportBottomSafeArea}
      store={itemsStore}
      Left={{ title: 'Очистить', onPress: clear, testID: testID && `${testID}_clear` }}
      Right={{
        title: 'Применить',
        onPress: onApply,
        disabled: choice.isPending || (required && !itemsStore.selected),
        testID: testID && `${testID}_accept`,
      }}
    />
  );
});
