import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ScrollView } from '@/base/scrolling';
import type { StackSectionsItemsStore } from '@/components/selection';
import { FormFieldHeader, StandardErrorFieldWrapper } from '@/eav/cells';
import type { AbstractFilterFormController, FieldViewProps } from '@/eav/forms';
import { ColorTheme, FontSizeStyles } from '@/theme';
import { OPTIONS_GAP, WithStoreOptionCell } from './OptionBox';

type Props = FieldViewProps<AbstractFilterFormController<StackSectionsItemsStore<unknown>>>;

/** The options of the field, each in a view with this style. A choice removes the field's error. */
function optionsOf({ controller, onUpdate }: Props, place: StyleProp<ViewStyle>) {
  const { store, formOptions, fieldOptions } = controller;
  const onPress = () => {
    controller.clearError();
    onUpdate?.({ external_id: fieldOptions.external_id, values: [] });
  };
  return store.getSectionAsArray().map((item) => (
    <View key={store.getKey(item)} style={place}>
      <WithStoreOptionCell
        {...{ item, store, onPress }}
        multiple={formOptions.multiple}
        style={styles.fill}
      />
    </View>
  ));
}

const listId = ({ controller }: Props) => `section_list_${controller.fieldOptions.external_id}`;

const OptionsGrid = observer(function OptionsGrid({ columns, ...props }: Props & { columns: number }) {
  return (
    <ScrollView testID={listId(props)} contentContainerStyle={styles.grid}>
      {optionsOf(props, [styles.cell, { width: `${100 / columns}%` }])}
    </ScrollView>
  );
});

export const StepCategoryComponent = (props: Props) => (
  <OptionsGrid {...props} columns={props.controller.appearance.numColumns ?? 2} />
);

/** For a relation field whose options are fixed. */
export const StepStaticRelationComponent = (props: Props) => <OptionsGrid {...props} columns={2} />;

/** The options fill a step, one below the other, or form a row above the other fields of the step. */
export const StepCustomItemPickerComponent = observer(function StepCustomItemPickerComponent(props: Props) {
  const { appearance, errorText, onLayout } = props.controller;
  const { horizontal, header } = appearance;
  if (!horizontal) return <OptionsGrid {...props} columns={1} />;
  return (
    <StandardErrorFieldWrapper error={errorText} onLayout={onLayout} style={styles.titled}>
      {header?.title && (
        <FormFieldHeader title={{ ...header.title, style: [styles.title, header.title.style] }} />
      )}
      <ScrollView
        horizontal
        testID={listId(props)}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.row}
      >
        {optionsOf(props, styles.fill)}
      </ScrollView>
    </StandardErrorFieldWrapper>
  );
});

const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: 16 - OPTIONS_GAP / 2 },
  cell: { padding: OPTIONS_GAP / 2 },
  titled: { rowGap: OPTIONS_GAP },
  title: { ...FontSizeStyles['14_20'], color: ColorTheme.BLACK },
  row: { flexGrow: 1, columnGap: OPTIONS_GAP },
});
