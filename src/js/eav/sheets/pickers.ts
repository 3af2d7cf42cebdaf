import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type {
  ItemsSection,
  StackSectionsItemsOptions,
  StackSectionsItemsStore,
} from '@/components/selection';
import type { FieldAppearance } from '@/eav/forms';
import type { RelationFieldOptions } from '@/eav/relations';
import { NavigationService, MODALIZE_NAVIGATION_COMPONENTS as SHEETS } from '@/services/navigation';
import { ScaleY } from '@/services/sheets';
import type {
  AbstractItemsPickerModalizeModel,
  PickerFormOptions,
  PickerItemProps,
} from './picker/AbstractItemsPickerModalizeModel';

export interface ItemsPickerInputs<T> {
  model: AbstractItemsPickerModalizeModel<T>;
  /** Called with what is chosen when the user applies. */
  onNewSelectedItems: (items: T[]) => void;
  appearance?: { wrapperStyle?: StyleProp<ViewStyle> };
}

/** The searchable picker that form fields and filters open. */
export const toBottomSheetItemsPickerModalize = <T>(passProps: ItemsPickerInputs<T>) =>
  NavigationService.showModal({
    name: SHEETS.BottomSheetItemsPickerModalize.name,
    passProps,
    options: ScaleY,
  });

/** The search of a picker: a hook that the picker calls, and a function that reads its answers. */
export interface NewItemsProps<T, FetchProps = unknown, Reply = unknown> {
  useNewItemsLoad(fetchProps: FetchProps): {
    loading: boolean;
    hasError?: boolean;
    fetchNewSections(text: string): Promise<Reply>;
  };
  fetchProps: FetchProps;
  parseJson(reply: Reply): ItemsSection<T>[];
}

export interface SuggestionPickerInputs<T> {
  /** The initial data of the picker's store, such as a copy of the field's store. */
  storeProps: StackSectionsItemsOptions<T>;
  renderItem: (props: Pick<PickerItemProps<T>, 'item' | 'index' | 'selected'>) => ReactNode;
  renderSelectedItem: (item: T, index: number) => ReactNode;
  formOptions: PickerFormOptions;
  appearance: Pick<FieldAppearance, 'placeholder'>;
  newItemsProps?: NewItemsProps<T>;
  onNewSelectedItems: (items: T[]) => void;
}

export const toSuggestionPickerModalize = <T>(passProps: SuggestionPickerInputs<T>) =>
  NavigationService.showModal({ name: SHEETS.SuggestionPickerModalize.name, passProps, options: ScaleY });

/** Inputs of "RelationFieldPickerModalize", which is opened by its name. */
export interface RelationFieldPickerInputs<T> {
  /** Each choice changes this store at once: pass a copy if the user can cancel. */
  store: StackSectionsItemsStore<T>;
  appearance: Pick<FieldAppearance, 'placeholder'>;
  fieldOptions: RelationFieldOptions;
  formOptions: PickerFormOptions;
  onNewSelectedItems: (items: T[]) => void;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    // biome-ignore lint/suspicious/noExplicitAny: the items are the opener's own business
    BottomSheetItemsPickerModalize: ItemsPickerInputs<any>;
    // biome-ignore lint/suspicious/noExplicitAny: the items are the opener's own business
    SuggestionPickerModalize: SuggestionPickerInputs<any>;
  }
}
