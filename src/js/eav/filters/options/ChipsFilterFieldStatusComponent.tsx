import { observer } from 'mobx-react-lite';
import type { ChoiceItem, FieldViewProps } from '@/eav/forms';
import { toSuggestionPickerModalize } from '@/eav/sheets';
import { ChoiceChip } from '../frame';
import type { AbstractFilterFieldStatusFormController } from './AbstractFilterFieldStatusFormController';
import { renderModalizeItem, renderModalizeSelectedItems } from './optionCells';

/** The most options that are listed without a search. */
const PLAIN_LIST = 13;

export const ChipsFilterFieldStatusComponent = observer(function ChipsFilterFieldStatusComponent(
  props: FieldViewProps<AbstractFilterFieldStatusFormController>,
) {
  const { store, formOptions, appearance, fieldOptions } = props.controller;
  const isLong = fieldOptions.needToDownloadNewItems || store.getSectionAsArray().length > PLAIN_LIST;
  const openPicker = (onNewSelectedItems: (items: ChoiceItem[]) => void) =>
    toSuggestionPickerModalize({
      storeProps: store.getClone(),
      renderItem: ({ item, selected }) => renderModalizeItem({ item, selected }),
      renderSelectedItem: renderModalizeSelectedItems,
      formOptions,
      appearance,
      onNewSelectedItems,
    });
  return <ChoiceChip {...props} openPicker={isLong ? openPicker : undefined} />;
});
