import type { StackSectionsItemsStore } from '@/components/selection';
import type { SpecialItem } from '@/eav/relations';
import { CLEARING_KEY } from '@/eav/sheets';
import { type ActionSheetItem, type ActionSheetSection, toActionSheetModalize } from '@/services/sheets';

/** What special options have besides their title. Items of relation fields hold the icon in `initialData`. */
type Described = Partial<Pick<SpecialItem, 'subTitle' | 'leftIcon' | 'isSpecial'>> & {
  initialData?: Pick<SpecialItem, 'leftIcon'>;
};

type Store<T> = Pick<
  StackSectionsItemsStore<T>,
  'getKey' | 'getTitle' | 'selectedKeys' | 'clear' | 'setKeys'
>;

/** An option as a row of an action sheet. */
export const optionRow =
  <T extends object>({ getKey, getTitle }: Store<T>) =>
  (item: T): ActionSheetItem => {
    const { subTitle, initialData, leftIcon = initialData?.leftIcon } = item as Described;
    return {
      key: getKey(item),
      title: getTitle?.(item) ?? '',
      subTitle,
      iconName: leftIcon?.name,
      iconProps: leftIcon,
    };
  };

/** Like `optionRow`, but only special options have more than a title. */
export const plainOptionRow = <T extends object>(store: Store<T>) => {
  const describe = optionRow(store);
  return (item: T): ActionSheetItem => {
    const row = describe(item);
    return (item as Described).isSpecial ? row : { key: row.key, title: row.title };
  };
};

interface Choice<T> {
  store: Store<T>;
  sections: readonly ActionSheetSection[];
  /** Called after the field has changed. */
  onChosen: (key: string) => void;
}

/** Sets the chosen option as the field's only one, or none after "Не заполнено". */
export const chooseInActionSheet = <T>({ store, sections, onChosen }: Choice<T>) =>
  toActionSheetModalize({
    sections,
    selectedKeys: store.selectedKeys,
    onKeySelected: (key) => {
      if (key === CLEARING_KEY) store.clear();
      else store.setKeys([key]);
      onChosen(key);
    },
  });
