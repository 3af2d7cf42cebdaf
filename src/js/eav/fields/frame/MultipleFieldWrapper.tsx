import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Appearances } from '@/base/appearance/utility';
import { Button } from '@/base/buttons';
import { SvgIcon } from '@/base/icons';
import { useLayoutReport } from '@/eav/cells';
import type { AbstractFilterFormController } from '@/eav/forms';
import { BorderRadius, ColorTheme, GlobalStyles } from '@/theme';
import { RowOfField } from './DefaultFieldCell';

/** The props of one row of a field. */
export interface FieldRowProps<Model, Row> {
  model: Model;
  item: Row;
  index: number;
  /** Reports a change to the page. */
  onUpdate: () => void;
  /** True for all rows but the last: only that one shows an error message. */
  isIgnoreError: boolean;
}

interface Props<Model, Row> extends Pick<FieldRowProps<Model, Row>, 'model' | 'onUpdate'> {
  data: readonly Row[];
  renderItem: (row: FieldRowProps<Model, Row>) => ReactNode;
}

/** The rows of a field with a floating label. A field with several values can add and delete rows. */
export const MultipleFieldWrapper = observer(function MultipleFieldWrapper<
  Model extends AbstractFilterFormController,
  Row extends { key: string },
>({ data, model, renderItem, onUpdate }: Props<Model, Row>) {
  const { multiple, editable } = model.formOptions;
  const buttonOf = (index: number) => {
    const change = () => {
      if (index === 0) model.addItem();
      else model.deleteItem(index);
      onUpdate();
    };
    return (
      <Button
        appearance={Appearances['default-white']}
        pressable={editable}
        aria-label={`${index === 0 ? 'Добавить' : 'Удалить'}: ${model.title ?? ''}`}
        style={styles.button}
        onPress={change}
      >
        {() => (
          <SvgIcon
            name={index === 0 ? 'Plus' : 'Bin'}
            Stroke={editable ? ColorTheme.BLACK : ColorTheme.LIGHT_GREY}
          />
        )}
      </Button>
    );
  };
  return (
    <RowOfField value={true}>
      <View onLayout={useLayoutReport(model.onLayout)}>
        {data.map((item, index) => (
          <View key={item.key} style={[styles.row, index > 0 && styles.separated]}>
            <View
              style={[styles.content, multiple && getItemRadiusStyle(index === 0, index === data.length - 1)]}
            >
              {renderItem({ model, item, index, onUpdate, isIgnoreError: index < data.length - 1 })}
            </View>
            {multiple && buttonOf(index)}
          </View>
        ))}
      </View>
    </RowOfField>
  );
});

/** The corners of a row between the first and the last one. */
export const getItemRadiusStyle = (isFirst: boolean, isLast: boolean): ViewStyle => ({
  ...(isFirst && { borderTopRightRadius: BorderRadius.Default }),
  ...(isLast && { borderBottomRightRadius: BorderRadius.Default }),
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  separated: { borderTopWidth: 1, borderTopColor: ColorTheme.EXTRA_LIGHT_GREY },
  content: { ...GlobalStyles.TextWrapper, minWidth: 0, overflow: 'hidden' },
  button: { width: 44, height: 44, marginLeft: 4, paddingHorizontal: 0, justifyContent: 'center' },
});
