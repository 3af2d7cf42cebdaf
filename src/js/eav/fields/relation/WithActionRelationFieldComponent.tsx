import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SideElement } from '@/base/cells';
import type { AbstractFieldRelationFormController, FieldViewProps } from '@/eav/forms';
import { GlobalStyles } from '@/theme';
import { FieldValueText } from '../choice/cellParts';
import { StandardField, useErrorAnimation, useLocalFieldError } from '../frame';
import { RecordsLine, RelatedRecord } from './RelatedRecord';
import { relationPicker } from './relationPicker';
import { useRecordActions } from './useRecordActions';

/** Related records, each with its actions. */
export const WithActionRelationFieldComponent = observer(function WithActionRelationFieldComponent(
  props: FieldViewProps<AbstractFieldRelationFormController>,
) {
  const { controller, onOpenNewScreen } = props;
  const { store, appearance, editable, formOptions } = controller;
  const { localError, clearLocalError } = useLocalFieldError(controller);
  useErrorAnimation(controller);
  const change = relationPicker(props, clearLocalError);
  const openRecord = useRecordActions({ controller, change, onOpenNewScreen });
  return (
    <StandardField
      controller={controller}
      localError={localError}
      showHeader={!appearance.alwaysHideHeader}
      // A field with several records is changed by a press on one of them.
      pressable={!store.selected || !formOptions.multiple}
      onPress={change}
    >
      {store.selected ? (
        <View style={styles.records}>
          {store.selectedItems.map((item, index) => {
            const open = () => openRecord(item);
            const more: SideElement = {
              stateAppearancesType: 'icon_gray',
              Icon: { name: 'MoreVertical' },
              onPress: open,
            };
            return (
              <Fragment key={item.key}>
                {index > 0 && <RecordsLine />}
                <RelatedRecord
                  item={item}
                  size={appearance.size}
                  onPress={open}
                  Right={editable ? more : undefined}
                />
              </Fragment>
            );
          })}
        </View>
      ) : (
        <FieldValueText placeholder={appearance.placeholder} />
      )}
    </StandardField>
  );
});

const styles = StyleSheet.create({ records: { ...GlobalStyles.TextWrapper, minWidth: 0 } });
