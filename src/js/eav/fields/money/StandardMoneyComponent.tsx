import { observer } from 'mobx-react-lite';
import { removeAction } from '@/eav/cells';
import type { AbstractFieldMoneyFormController, FieldViewProps } from '@/eav/forms';
import { LayoutAnimationNext } from '@/utils/layoutAnimation';
import { StandardField, useErrorAnimation, useFocusOfField, useLocalFieldError } from '../frame';
import { MoneyInput } from './MoneyInput';
import { useMoneyField } from './useMoneyField';

/** An amount under its title. */
export const StandardMoneyComponent = observer(function StandardMoneyComponent(
  props: FieldViewProps<AbstractFieldMoneyFormController>,
) {
  const { controller } = props;
  const { editable } = controller;
  const { money, update, currencyProps, input } = useMoneyField(props);
  const { localError, clearLocalError } = useLocalFieldError(controller);
  useErrorAnimation(controller);
  useFocusOfField(controller, input.state);

  const clear = () => {
    LayoutAnimationNext();
    money.clear();
    clearLocalError();
    update();
  };
  const leave = () => {
    clearLocalError();
    update();
    if (editable) input.textInputProps.onBlur();
  };
  const { onBlur: _, ...focusTracking } = input.textInputProps;
  return (
    <StandardField
      controller={controller}
      localError={localError}
      state={input.state}
      selected={controller.selectedSize > 0}
      selectableRightProps={editable ? removeAction(clear) : undefined}
      typed
      onPress={input.focus}
    >
      <MoneyInput
        model={money}
        {...currencyProps}
        onBlur={leave}
        otherTextInputProps={{
          'aria-label': controller.title,
          ...(editable && focusTracking),
          keyboardType: controller.appearance.numberTextInputProps?.keyboardType ?? 'numeric',
        }}
      />
    </StandardField>
  );
});
