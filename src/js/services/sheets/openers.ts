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

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    TextModalize: { title: { text: string } };
    InformationParamsModalize: { params: readonly InformationParam[] };
    FlashListModalize: { listProps: AnySectionListProps };
    BottomSheetUniversalSectionListModalize: { title: SheetTitle; listProps: AnySectionListProps };
    // biome-ignore lint/suspicious/noExplicitAny: the keys are the caller's own business
    ActionSheetModalize: ActionSheetInputs<any>;
    IndependentPickInSectionActionSheetModalize: IndependentPickInputs;
    // biome-ignore lint/suspicious/noExplicitAny: the caller's rows are its own business
    ChooseMultipleItemsModalize: ChooseMultipleInputs<any>;
    TextValueInputModalize: TextValueInputs;
    NumberValueInputModalize: NumberValueInputs;
    ChooseTimeRangeModalize: TimeRangeInputs;
    HtmlEditorModal: HtmlEditorInputs;
  }
}

export const toTextModalize = (passProps: { title: { text: string } }) =>
  NavigationService.showModalize({ name: SHEETS.TextModalize.name, passProps });

export const toInformationParamsModalize = (passProps: { params: readonly InformationParam[] }) =>
  NavigationService.showModalize({ name: SHEETS.InformationParamsModalize.name, passProps });

export const toFlashListModalize = (passProps: { listProps: AnySectionListProps }) =>
  NavigationService.showModalize({ name: SHEETS.FlashListModalize.name, passProps });

export const toBottomSheetUniversalSectionListModalize = (passProps: {
  title: SheetTitle;
  listProps: AnySectionListProps;
}) =>
  NavigationService.showModalize({ name: SHEETS.BottomSheetUniversalSectionListModalize.name, passProps });

export const toActionSheetModalize = <K extends string>(passProps: ActionSheetInputs<K>) =>
  NavigationService.showModalize({ name: SHEETS.ActionSheetModalize.name, passProps });

export const toIndependentPickInSectionActionSheetModalize = (passProps: IndependentPickInputs) =>
  NavigationService.showModalize({
    name: SHEETS.IndependentPickInSectionActionSheetModalize.name,
    passProps,
  });

export const toChooseMultipleModalize = <T>(passProps: ChooseMultipleInputs<T>) =>
  NavigationService.showModalize({ name: SHEETS.ChooseMultipleItemsModalize.name, passProps });

export const toTextInputValuesModalize = (passProps: TextValueInputs) =>
  NavigationService.showModalize({ name: SHEETS.TextValueInputModalize.name, passProps });

export const toNumberInputValuesModalize = (passProps: NumberValueInputs) =>
  NavigationService.showModalize({ name: SHEETS.NumberValueInputModalize.name, passProps });

export const toChooseTimeRangeModalize = (passProps: TimeRangeInputs) =>
  NavigationService.showModalize({ name: SHEETS.ChooseTimeRangeModalize.name, passProps });

export const toHtmlEditorModal = (passProps: HtmlEditorInputs) =>
  NavigationService.showModal({
    name: SHEETS.HtmlEditorModal.name,
    passProps,
    options: { animation: 'rise' },
  });
