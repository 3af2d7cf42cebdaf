import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/base/text';
import type { AbstractFieldRelationFormController, FieldViewProps } from '@/eav/forms';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';
import { RecordsLine, RelatedRecord } from './RelatedRecord';
import { useRecordActions } from './useRecordActions';

interface Props extends Pick<FieldViewProps, 'onOpenNewScreen'> {
  controller: AbstractFieldRelationFormController;
  /** Lets the user choose other records. */
  onItemPress: () => void;
}

/** The records of a field with a floating label. */
export const FormRelationSelectedItemsComponent = observer(function FormRelationSelectedItemsComponent({
  controller,
  onItemPress,
  onOpenNewScreen,
}: Props) {
  const { store, editable, networkProps, appearance } = controller;
  const openRecord = useRecordActions({ controller, change: onItemPress, onOpenNewScreen });
  if (!store.selected) return null;
  const textStyle = !editable && styles.readOnly;
  if (!networkProps) return <Text style={[styles.text, textStyle]}>{store.text}</Text>;
  return store.selectedItems.map((item, index) => {
    const open = () => openRecord(item);
    return (
      <Fragment key={item.key}>
        {index > 0 && <RecordsLine />}
        <RelatedRecord
          item={item}
          size={appearance.size}
          textStyle={textStyle}
          // In an editable field a press goes to the field around the records, which opens its picker.
          pressable={!editable}
          onPress={open}
          Right={{ stateAppearancesType: 'icon_gray', Icon: { name: 'RightCircle' }, onPress: open }}
        />
      </Fragment>
    );
  });
});

const styles = StyleSheet.create({
  text: { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], color: ColorTheme.BLACK },
  readOnly: { color: ColorTheme.LIGHT_GREY },
});
