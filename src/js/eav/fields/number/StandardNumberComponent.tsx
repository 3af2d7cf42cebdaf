import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { DefaultTextInputWithModel, usePressingTextInputProps } from '@/components/inputs';
import { removeAction } from '@/eav/cells';
import type { AbstractFieldNumberFormController, FieldViewProps } from '@/eav/forms';
import { DEFAULT_SPACING, GlobalStyles } from '@/theme';
import { LayoutAnimationNext } from '@/utils/layoutAnimation';
import { StandardField, useErrorAnimation, useIdleReport, useLocalFieldError, useReport } from '../frame';

/** A number under its title. */
export const StandardNumberComponent = observer(function StandardNumberComponent(
  props: FieldViewProps<AbstractFieldNumberFormController>,
) {
  const { controller } = props;
  const { store, editable } = controller;
  const { state, focus, textInputProps } = usePressingTextInputProps();
  const { localError, clearLocalError } = useLocalFieldError(controller);
  const reportValues = useReport(props, 'textInputWithFetch');
  const report = useCallback((text: string) => reportValues([text]), [reportValues]);
  const getText = useCallback(() => store.value, [store]);
  useErrorAnimation(controller);
  useIdleReport({ controller, state, getText, report });

  const clear = () => {
    LayoutAnimationNext();
    report(store.value);
    store.clear();
    clearLocalError();
  };
  return (
    <StandardField
      controller={controller}
      localError={localError}
      state={state}
      selected={store.selected}
      selectableRightProps={editable ? removeAction(clear) : undefined}
      typed
      onPress={focus}
    >
      <DefaultTextInputWithModel
        model={store.model}
        aria-label={controller.title}
        style={[GlobalStyles.FieldText, GlobalStyles.TextWrapper, styles.input]}
        {...textInputProps}
        onBlur={() => {
          clearLocalError();
          textInputProps.onBlur();
        }}
      />
    </StandardField>
  );
});

const styles = StyleSheet.create({ input: { marginRight: DEFAULT_SPACING, minWidth: 0 } });
