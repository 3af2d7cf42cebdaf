import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppearancePressable, Appearances } from '@/base/appearance';
import { SvgIcon } from '@/base/icons';
import { Text } from '@/base/text';
import { PhoneTextInput, usePressingTextInputProps } from '@/components/inputs';
import { FilterFieldCell, FormFieldHeader, RequiredTitle, StandardErrorFieldWrapper } from '@/eav/cells';
import { type AbstractFieldPhoneFormController, type FieldViewProps, PhoneValue } from '@/eav/forms';
import { ColorTheme, DEFAULT_SPACING, ICON_SIZE } from '@/theme';
import { LayoutAnimationNext } from '@/utils/layoutAnimation';
import { standardTitle, useErrorAnimation, useLocalFieldError, useReport } from '../frame';

/** The phones of a field under its title. */
export const StandardPhoneComponent = observer(function StandardPhoneComponent(
  props: FieldViewProps<AbstractFieldPhoneFormController>,
) {
  const { controller } = props;
  const { store } = controller;
  const { required, multiple, editable } = controller.formOptions;
  const { localError, clearLocalError } = useLocalFieldError(controller);
  const report = useReport(props, 'textInputEavUpdate');
  useErrorAnimation(controller);

  const update = () => report(store.selectedItems);
  const add = () => {
    LayoutAnimationNext();
    store.pushItem(PhoneValue.defaultPhoneItem);
  };
  const remove = (row: PhoneValue) => {
    LayoutAnimationNext();
    store.deleteItem(row);
    update();
  };
  return (
    <StandardErrorFieldWrapper error={localError} onLayout={controller.onLayout}>
      <FormFieldHeader
        containerStyle={styles.header}
        title={{
          text: required ? <RequiredTitle text={controller.title} /> : controller.title,
          style: [standardTitle, localError !== undefined && styles.wrong],
        }}
      />
      <View style={styles.rows}>
        {store.selectedItems.map((row, index) => (
          <PhoneRow
            key={row.key}
            row={row}
            controller={controller}
            isWrong={Boolean(localError)}
            onUpdate={update}
            onLeave={clearLocalError}
            onDelete={index > 0 ? () => remove(row) : undefined}
          />
        ))}
      </View>
      {multiple && (
        <AppearancePressable
          stateAppearancesType="filterChips"
          pressable={editable}
          pressableContainerStyle={styles.add}
          onPress={add}
        >
          {({ appearance }) => (
            <>
              <SvgIcon
                name="Plus"
                width={ICON_SIZE.Mini}
                height={ICON_SIZE.Mini}
                {...appearance?.iconProps}
              />
              <Text style={appearance?.textStyle}>{'    Добавить телефон'}</Text>
            </>
          )}
        </AppearancePressable>
      )}
    </StandardErrorFieldWrapper>
  );
});

interface RowProps {
  row: PhoneValue;
  controller: AbstractFieldPhoneFormController;
  isWrong: boolean;
  onUpdate: () => void;
  onLeave: () => void;
  /** Deletes the row. Absent for the first row, which cannot be deleted. */
  onDelete?: () => void;
}

const PhoneRow = observer(function PhoneRow({
  row,
  controller,
  isWrong,
  onUpdate,
  onLeave,
  onDelete,
}: RowProps) {
  const { required, editable } = controller.formOptions;
  const { state, focus, textInputProps } = usePressingTextInputProps();
  const codes = controller.originalConfig?.settings?.possible_code_phones ?? [];
  return (
    <FilterFieldCell
      stateAppearances={Appearances.FormAsTextField}
      header={{}}
      state={isWrong ? 'error' : state}
      required={required}
      editable={editable}
      mainContentContainerStyle={styles.compact}
      defaultRightProps={
        onDelete && {
          stateAppearances: Appearances.icon,
          Icon: { name: 'Clear' },
          'aria-label': 'Удалить телефон',
          pressable: editable,
          onPress: onDelete,
        }
      }
      typed
      onPress={focus}
    >
      <PhoneTextInput
        model={row}
        fromCountryCodes={codes}
        countryCode={row.code ?? codes[0]}
        editable={editable}
        onChangeCountryCode={(code) => {
          row.setCode(code);
          onUpdate();
        }}
        onChangeValue={(text) => {
          row.setValue(text);
          onUpdate();
        }}
        textInputProps={{
          'aria-label': controller.title,
          ...(editable && textInputProps),
          onBlur: () => {
            onLeave();
            if (editable) textInputProps.onBlur();
            onUpdate();
          },
        }}
      />
    </FilterFieldCell>
  );
});

const styles = StyleSheet.create({
  header: { paddingHorizontal: DEFAULT_SPACING * 2, paddingBottom: DEFAULT_SPACING },
  wrong: { color: ColorTheme.Red_600P },
  rows: { rowGap: DEFAULT_SPACING * 2 },
  compact: { paddingVertical: DEFAULT_SPACING * 2 },
  add: { alignSelf: 'flex-start', marginTop: DEFAULT_SPACING * 2 },
});
