import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { PhoneTextInput, usePressingTextInputProps } from '@/components/inputs';
import { FilterFieldCell, removeAction, StandardErrorFieldWrapper, useErrorAnimation } from '@/eav/cells';
import type { AbstractFilterFieldPhoneFormController, FieldViewProps } from '@/eav/forms';
import { DEFAULT_SPACING } from '@/theme';
import { debounceHof } from '@/utils/debounce';
import { LayoutAnimationNext } from '@/utils/layoutAnimation';
import { useFieldUpdate } from '../frame';

export const StandardFilterPhoneComponent = observer(function StandardFilterPhoneComponent(
  props: FieldViewProps<AbstractFilterFieldPhoneFormController>,
) {
  const { controller } = props;
  const { store, originalConfig, error, hasError } = controller;
  const { editable, required } = controller.formOptions;
  const phone = store.selectedItems[0]!;
  const codes = originalConfig?.settings?.possible_code_phones ?? [];
  const { state, focus, textInputProps } = usePressingTextInputProps();
  const update = useFieldUpdate(props);
  const updateLater = useMemo(() => debounceHof(update, 'textInputWithFetch'), [update]);
  useErrorAnimation(controller);

  const clear = () => {
    LayoutAnimationNext();
    phone.clear();
    updateLater(['']);
  };
  return (
    <StandardErrorFieldWrapper error={error.value} onLayout={controller.onLayout}>
      <FilterFieldCell
        state={hasError ? 'error' : state}
        header={{ title: controller.appearance.header?.title }}
        showHeader
        selected={controller.selected && phone.selected}
        selectableRightProps={editable ? removeAction(clear) : undefined}
        editable={editable}
        required={required}
        typed
        onPress={focus}
      >
        <PhoneTextInput
          model={phone}
          containerStyle={styles.input}
          fromCountryCodes={codes}
          countryCode={phone.code ?? codes[0]}
          editable={editable}
          onChangeCountryCode={(code) => {
            phone.setCode(code);
            update(store.selectedItems);
          }}
          onChangeValue={(text) => {
            phone.setValue(text);
            update(store.selectedItems);
          }}
          textInputProps={{ 'aria-label': controller.title, ...(editable && textInputProps) }}
        />
      </FilterFieldCell>
    </StandardErrorFieldWrapper>
  );
});

const styles = StyleSheet.create({
  input: { flexShrink: 1, marginTop: DEFAULT_SPACING * 2, marginRight: DEFAULT_SPACING, padding: 0 },
});
