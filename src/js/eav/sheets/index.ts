export {
  AbstractItemsPickerModalizeModel,
  type ItemsPickerOptions,
  type PickerFormOptions,
  type PickerItemProps,
} from './picker/AbstractItemsPickerModalizeModel';
export { CLEARING_KEY, isClearingItem } from './picker/clearingItem';
export { SearchablePicker } from './picker/SearchablePicker';
export {
  type ItemsPickerInputs,
  type NewItemsProps,
  type RelationFieldPickerInputs,
  type SuggestionPickerInputs,
  toBottomSheetItemsPickerModalize,
  toSuggestionPickerModalize,
} from './pickers';
export {
  type StringValueViewInputs,
  toBottomSheetStringValueViewComponent,
} from './toBottomSheetStringValueViewComponent';
export { type PhoneInputs, toPhoneInputModalize } from './toPhoneInputModalize';
export { type TimelineInputs, toTimelineStatusModalize } from './toTimelineStatusModalize';
