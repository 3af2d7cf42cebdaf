import { useContext, useMemo } from 'react';
import type { FieldViewProps } from '@/eav/forms';
import { EavPageContext } from '@/eav/navigation';
import { afterInteractions } from '@/platform/interactions';
import { debounceHof } from '@/utils/debounce';
import type { FormFieldHeaderProps } from './FormFieldHeader';
import { SelectableChips } from './SelectableChips';
import type { ChoiceController } from './useChipTitle';
import { applyWaitingToggles } from './waitingToggles';

type Props<T> = ChoiceController<T> & Pick<FieldViewProps, 'onUpdate'>;

/** Every choice of a field as a chip, and the link that takes all of them back. Call it in an observer. */
export function useSelectableWrapperItems<T>(props: Props<T>) {
  const { store, appearance, fieldOptions, formOptions, onUpdate } = props;
  const { onUpdate: onPageUpdate } = useContext(EavPageContext);
  const reportToPage = useMemo(
    () => onPageUpdate && debounceHof(onPageUpdate, 'UPDATE_FORM'),
    [onPageUpdate],
  );
  const items = useMemo(() => store.getSectionAsArray(), [store]);
  const { external_id } = fieldOptions;

  const clear: FormFieldHeaderProps['clear'] = store.selected
    ? {
        ...appearance.header?.clear,
        onPress: () => {
          // Else a tap that has not reached the field yet would do so after the field was emptied.
          applyWaitingToggles();
          store.clear();
          reportToPage?.({ external_id, values: [] });
          onUpdate?.({ external_id, values: [] });
        },
      }
    : undefined;

  const toggle = (item: T, isMarked: boolean) => {
    if (isMarked) store.pushItem(item);
    else store.deleteItem(item);
    afterInteractions(() => {
      const change = { external_id, values: store.selectedItems };
      onUpdate?.(change);
      reportToPage?.(change);
    });
  };

  const renderItem = (item: T) => (
    <SelectableChips
      key={store.getKey(item)}
      item={item}
      editable={formOptions.editable}
      getTitle={store.getTitle}
      isSelected={store.isSelected}
      checkSelected={store.checkSelected}
      onPress={toggle}
    />
  );
  return { items, renderItem, clear };
}
