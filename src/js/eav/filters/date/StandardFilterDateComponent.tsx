import { observer } from 'mobx-react-lite';
import { FilterFieldCell, removeAction } from '@/eav/filters/cells';
import type { FieldViewProps } from '@/eav/forms';
import { dateIcon, FieldValue, fieldLabel, useFieldUpdate } from '../frame';
import type { AbstractFilterFieldDateFormController } from './AbstractFilterFieldDateFormController';
import { chooseTimeRange } from './chooseTimeRange';

export const StandardFilterDateComponent = observer(function StandardFilterDateComponent(
  props: FieldViewProps<AbstractFilterFieldDateFormController>,
) {
  const { controller } = props;
  const { appearance, selected, text } = controller;
  const { editable, required } = controller.formOptions;
  const update = useFieldUpdate(props);
  const clear = () => {
    controller.clear();
    update([]);
  };
  return (
    <FilterFieldCell
      aria-label={fieldLabel(controller)}
      header={appearance.header ?? {}}
      showHeader={selected}
      selected={selected}
      required={required}
      editable={editable}
      defaultRightProps={dateIcon}
      selectableRightProps={editable ? removeAction(clear) : dateIcon}
      onPress={() => chooseTimeRange(controller, update)}
    >
      <FieldValue text={text} placeholder={appearance.placeholder} />
    </FilterFieldCell>
  );
});
