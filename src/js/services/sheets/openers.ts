import { NavigationService, MODALIZE_NAVIGATION_COMPONENTS as SHEETS } from '@/services/navigation';
import type {
  ActionSheetInputs,
  AnySectionListProps,
  ChooseMultipleInputs,
  HtmlEditorInputs,
  IndependentPickInputs,
  InformationParam,
  NumberValueInputs,
  SheetTitle,
  TextValueInputs,
  TimeRangeInputs,
} from './types';

/** Shows a sheet over everything; resolves with its component id. */
const show = (sheet: { name: (typeof SHEETS)[keyof typeof SHEETS]['name'] }, passProps: object) =>
  NavigationService.showModalize({ name: sheet.name, passProps });

export const toTextModalize = (inputs: { title: { text: string } }) => show(SHEETS.TextModalize, inputs);

export const toInformationParamsModalize = (inputs: { params: readonly InformationParam[] }) =>
  show(SHEETS.InformationParamsModalize, inputs);

export const toFlashListModalize = (inputs: { listProps: AnySectionListProps }) =>
  show(SHEETS.FlashListModalize, inputs);

export const toBottomSheetUniversalSectionListModalize = (inputs: {
  title: SheetTitle;
  listProps: AnySectionListProps;
}) => show(SHEETS.BottomSheetUniversalSectionListModalize, inputs);

export const toActionSheetModalize = <K extends string>(inputs: ActionSheetInputs<K>) =>
  show(SHEETS.ActionSheetModalize, inputs);

export const toIndependentPickInSectionActionSheetModalize = (inputs: IndependentPickInputs) =>
  show(SHEETS.IndependentPickInSectionActionSheetModalize, inputs);

export const toChooseMultipleModalize = <T>(inputs: ChooseMultipleInputs<T>) =>
  show(SHEETS.ChooseMultipleItemsModalize, inputs);

export const toTextInputValuesModalize = (inputs: TextValueInputs) =>
  show(SHEETS.TextValueInputModalize, inputs);

export const toNumberInputValuesModalize = (inputs: NumberValueInputs) =>
  show(SHEETS.NumberValueInputModalize, inputs);

export const toChooseTimeRangeModalize = (inputs: TimeRangeInputs) =>
  show(SHEETS.ChooseTimeRangeModalize, inputs);

export const toHtmlEditorModal = (passProps: HtmlEditorInputs) =>
  NavigationService.showModal({
    name: SHEETS.HtmlEditorModal.name,
    passProps,
    options: { animation: 'rise' },
  });
