import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/base/buttons';
import { useMyModalize } from '@/components/modalize';
import { StackItemStore } from '@/components/selection';
import type { ActionSheetItem, IndependentPickInputs } from '@/services/sheets';
import { localNotifyService } from '@/services/toasts';
import { DefaultActionSheetModalize } from './DefaultActionSheetModalize';
import { MultipleActionSheetCell } from './MultipleActionSheetCell';

const pick = (item: ActionSheetItem, store: StackItemStore<ActionSheetItem>, selected: boolean) =>
  store.setSelectedItems(selected ? [item] : []);

/** One choice in each section. All are returned together. */
export default function IndependentPickInSectionActionSheetModalize({
  sections,
  selectedKeys,
  onKeysSelected,
  allSectionRequired = true,
}: IndependentPickInputs) {
  const sheet = useMyModalize();
  const stores = useMemo(
    () =>
      new Map(
        sections.map(({ key, data }) => [
          key,
          new StackItemStore({
            items: data,
            getKey: (item) => item.key,
            selectedKeys: selectedKeys.get(key),
          }),
        ]),
      ),
    [sections, selectedKeys],
  );

  const apply = () => {
    const keys = new Map([...stores].map(([key, store]) => [key, store.selectedItems[0]?.key]));
    if (allSectionRequired && [...keys.values()].includes(undefined)) {
      void localNotifyService.showWarning('Выберите значение в каждой секции');
      return;
    }
    sheet.answer(() => onKeysSelected?.(keys));
  };

  return (
    <DefaultActionSheetModalize
      {...sheet}
      sections={sections}
      renderItem={(item, index, { key, data }) => (
        <MultipleActionSheetCell
          store={stores.get(key)!}
          item={item}
          index={index}
          isFirstItem={index === 0}
          isLastItem={index === data.length - 1}
          onPress={pick}
        />
      )}
      ListFooterComponent={
        <View style={styles.footer}>
          <MainButton
            title="Применить"
            appearanceType="button"
            sizeAppearanceType="button"
            size="medium"
            onPress={apply}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ footer: { padding: 16 } });
