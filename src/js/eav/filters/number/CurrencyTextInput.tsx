import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { DefaultTextInputWithModel, usePressingTextInputProps } from '@/components/inputs';
import { FilterFieldCell, removeAction, StandardErrorFieldWrapper } from '@/eav/cells';
import type { FieldAppearance, FieldViewProps, TextFieldWithModelStore } from '@/eav/forms';
import { ColorTheme, DEFAULT_SPACING, GlobalStyles } from '@/theme';
import { debounceHof } from '@/utils/debounce';
import { LayoutAnimationNext } from '@/utils/layoutAnimation';
import type { AbstractFilterFieldNumberFormController } from './AbstractFilterFieldNumberFormController';

interface Props extends FieldViewProps<AbstractFilterFieldNumberFormController> {
  /** The end of the range that is typed here. */
  model: TextFieldWithModelStore;
  appearance: FieldAppearance;
}

/** An input for one end of a range or a single number. Reports to the page when the input is left. */
export const CurrencyTextInput = observer(function CurrencyTextInput(props: Props) {
  const { controller, onUpdate, model: end, appearance } = props;
  const { external_id } = controller.fieldOptions;
  const { editable, required } = controller.formOptions;
  const { state, focus, textInputProps } = usePressingTextInputProps();
  const report = useMemo(
    () => debounceHof((text: string) => onUpdate?.({ external_id, values: [text] }), 'textInputWithFetch'),
    [external_id, onUpdate],
  );
  const clear = () => {
    LayoutAnimationNext();
    report('');
    end.clear();
  };
  return (
    <StandardErrorFieldWrapper error={controller.error.value}>
      <FilterFieldCell
        state={controller.hasError ? 'error' : state}
        header={{ title: appearance.header?.title }}
        showHeader={appearance.alwaysShowHeader || end.selected}
        selected={end.selected}
        selectableRightProps={editable ? removeAction(clear) : undefined}
        editable={editable}
        required={required}
        typed
        onPress={focus}
      >
        <DefaultTextInputWithModel
          model={end.model}
          aria-label={appearance.header?.title?.text}
          placeholder={appearance.placeholder}
          placeholderTextColor={ColorTheme.DARK_GREY}
          editable={editable}
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          style={[GlobalStyles.FieldText, GlobalStyles.TextWrapper, styles.input]}
          {...(editable && textInputProps)}
          onBlur={() => {
            textInputProps.onBlur();
            report(end.value);
          }}
        />
      </FilterFieldCell>
    </StandardErrorFieldWrapper>
  );
});

const styles = StyleSheet.create({ input: { minWidth: 0, marginRight: DEFAULT_SPACING } });
