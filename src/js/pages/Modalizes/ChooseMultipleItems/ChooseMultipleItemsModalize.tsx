/*
 * Lets the user pick from sections and answers with the set of chosen keys. A store made for this
 * sheet holds the draft selection, which the cells read and `choose` changes. With `multiple` the
 * draft waits for the footer's apply button; without it a press answers at once. Extra actions
 * above the footer answer with their own key and leave the draft unreported.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable } from '@/base/appearance';
import {
  ContentHeightSheet,
  ModalizeFooter,
  ModalizeHeader,
  SheetSectionList,
  useMyModalize,
} from '@/components/modalize';
import { SectionsStore } from '@/components/selection';
import type { ChooseMultipleInputs } from '@/services/sheets';
import { ColorTheme } from '@/theme';
import { ChooseItemCell } from './ChooseItemCell';

const Line = () => <View style={styles.line} />;

/** Picks one or several items out of sections. */
export default function ChooseMultipleItemsModalize<T>(props: ChooseMultipleInputs<T>) {
  const { sections, selectedKeys, getKey, getTitle, multiple, actionProps } = props;
  const sheet = useMyModalize();
  // The draft lives as long as these inputs keep their identity: a new array or function from the
  // parent makes a new store and drops unsaved choices. The copied `data` arrays keep the caller's
  // own out of the store.
  const store = useMemo(
    () =>
      new SectionsStore<T>({
        sections: sections.map(({ data }) => ({ data: [...data] })),
        selectedKeys,
        getKey,
        getTitle,
        getFilterValue: () => '',
      }),
    [sections, selectedKeys, getKey, getTitle],
  );

  // Copies the keys into a new set, so the receiver doesn't hold the store's own collection.
  // Clearing in the footer empties the draft but doesn't call this.
  const apply = () => sheet.answer(() => props.onNewKeys(new Set(store.selectedKeys)));
  // Receives the wanted state from the cell, not the present one.
  const choose = (item: T, selected: boolean) => {
    if (multiple) {
      if (selected) store.addItem(item);
      else store.deleteItem(item);
      return;
    }
    // With `a` selected, pressing `b` leaves just `b`, while pressing `a` again leaves nothing.
    // Both are applied immediately, so an empty set is a possible answer.
    store.setKeys(selected ? [getKey(item)] : []);
    apply();
  };

  return (
    <ContentHeightSheet
      {...sheet}
      childrenStyle={undefined}
      HeaderComponent={<ModalizeHeader title={props.header.title} onClosePressed={sheet.closeModalize} />}
      FooterComponent={
        <>
          {actionProps?.actions.map(({ action, renderProps }) => {
            // Serves both as the React key and as the value given to `onAction`, so it must be
            // unique among the actions.
            const key = actionProps.getKey(action);
            return (
              <AppearancePressable
                key={key}
                stateAppearancesType="default"
                {...renderProps}
                onPress={() => sheet.answer(() => actionProps.onAction(key))}
              />
            );
          })}
          {actionProps ? <Line /> : null}
          <ModalizeFooter
            store={store}
            Left={{ title: 'Очистить фильтр', onPress: () => store.clear() }}
            Right={{ title: 'Применить', onPress: apply }}
          />
        </>
      }
    >
      <SheetSectionList
        sections={store.sections}
        keyExtractor={getKey}
        initialNumToRender={10}
        maxToRenderPerBatch={10}
        windowSize={21}
        renderItem={({ item }) => (
          <ChooseItemCell item={item} store={store} getTitle={getTitle} onPressExpanded={choose}>
            {props.renderCellContent?.(item)}
          </ChooseItemCell>
        )}
        renderSectionFooter={Line}
      />
    </ContentHeightSheet>
  );
}

const styles = StyleSheet.create({
  line: { height: 1, marginHorizontal: 16, marginVertical: 8, backgroundColor: ColorTheme.BLACK_0_8 },
});
