import { observer } from 'mobx-react-lite';
import { useContext, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { GrowingTextInput } from '@/components/growingInput';
import { usePressingTextInputProps } from '@/components/inputs';
import type { AbstractFilterFormController, FieldViewProps, TextFieldStore } from '@/eav/forms';
import { EavPageContext } from '@/eav/navigation';
import { ColorTheme, DEFAULT_SPACING, GlobalStyles } from '@/theme';
import { debounceHof } from '@/utils/debounce';
import { LayoutAnimationNext } from '@/utils/layoutAnimation';
import { FilterFieldCell } from './FilterFieldCell';
import { removeAction } from './removeAction';
import { StandardErrorFieldWrapper } from './StandardErrorFieldWrapper';
import { useErrorAnimation } from './useLocalFieldError';

type Props = FieldViewProps<AbstractFilterFormController<TextFieldStore>>;

/** A filter by text: a placeholder alone until there is a text, then its title above it. */
export const StandartFilterTextComponent = observer(function StandartFilterTextComponent(props: Props) {
  const { controller, onUpdate } = props;
  const { store, appearance, error } = controller;
  const { external_id } = controller.fieldOptions;
  const { editable, required } = controller.formOptions;
  const { onUpdate: onPageUpdate } = useContext(EavPageContext);
  const { state, focus, textInputProps } = usePressingTextInputProps();
  useErrorAnimation(controller);

  const report = useMemo(
    () =>
      debounceHof((value: string) => {
        const change = { external_id, values: [value] };
        onUpdate?.(change);
        onPageUpdate?.(change);
      }, 'textInputWithFetch'),
    [external_id, onUpdate, onPageUpdate],
  );
  const clear = () => {
    LayoutAnimationNext();
    report('');
    store.clear();
  };
  return (
    <StandardErrorFieldWrapper error={error.value} onLayout={controller.onLayout}>
      <FilterFieldCell
        state={controller.hasError ? 'error' : state}
        header={{ title: appearance.header?.title }}
        showHeader={store.selected}
        selected={store.selected}
        selectableRightProps={editable ? removeAction(clear) : undefined}
        editable={editable}
        required={required}
        typed
        onPress={focus}
      >
        <FilterText
          store={store}
          aria-label={controller.title}
          placeholder={appearance.placeholder}
          editable={editable}
          endsOnReturn
          returnKeyType="done"
          {...(editable && textInputProps)}
          onChangeText={(text) => {
            report(text);
            store.setValue(text);
          }}
          {...appearance.textInputMaskProps}
        />
      </FilterFieldCell>
    </StandardErrorFieldWrapper>
  );
});

/** A separate observer, so that a key redraws the text alone. */
const FilterText = observer(function FilterText({
  store,
  ...input
}: { store: TextFieldStore } & Parameters<typeof GrowingTextInput>[0]) {
  return (
    <GrowingTextInput
      placeholderTextColor={ColorTheme.DARK_GREY}
      style={[GlobalStyles.FieldText, GlobalStyles.TextWrapper, styles.input]}
      {...input}
      value={store.value}
    />
  );
});

const styles = StyleSheet.create({ input: { padding: 0, marginRight: DEFAULT_SPACING } });
