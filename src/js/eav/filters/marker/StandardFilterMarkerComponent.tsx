import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { FilterFieldCell, removeAction } from '@/eav/cells';
import type { FieldViewProps } from '@/eav/forms';
import { choiceCell, choiceIcon, chooseItems, FieldValue, useFieldUpdate } from '../frame';
import type { AbstractFilterFieldMarkerFormController } from './AbstractFilterFieldMarkerFormController';
import { CellWithColorInModalize, renderCellWithColorInPicker } from './CellWithColor';

export const StandardFilterMarkerComponent = observer(function StandardFilterMarkerComponent(
  props: FieldViewProps<AbstractFilterFieldMarkerFormController>,
) {
  const { controller } = props;
  const { store, appearance, formOptions } = controller;
  const update = useFieldUpdate(props);
  const clear = () => {
    store.clear();
    update([]);
  };
  return (
    <FilterFieldCell
      {...choiceCell(controller)}
      defaultRightProps={choiceIcon}
      selectableRightProps={formOptions.editable ? removeAction(clear) : choiceIcon}
      onPress={() => chooseItems(controller, () => update([]), CellWithColorInModalize)}
    >
      {store.selected ? (
        <View style={styles.markers}>{store.selectedItems.map(renderCellWithColorInPicker)}</View>
      ) : (
        <FieldValue numberOfLines={1} placeholder={appearance.placeholder} />
      )}
    </FilterFieldCell>
  );
});

const styles = StyleSheet.create({ markers: { flexDirection: 'row', flexShrink: 1, overflow: 'hidden' } });
