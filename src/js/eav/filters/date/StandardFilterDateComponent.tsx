import { observer } from 'mobx-react-lite';
import { FilterFieldCell, removeAction } from '@/eav/cells';
import type { FieldViewProps } from '@/eav/forms';
import { choiceCell, dateIcon, FieldValue, useFieldUpdate } from '../frame';
import type { AbstractFilterFieldDateFormController } from './AbstractFilterFieldDateFormController';
import { chooseTimeRange } from './chooseTimeRange';

export const StandardFilterDateComponent = observer(function StandardFilterDateComponent(
  props: FieldViewProps<AbstractFilterFieldDateFormController>,
) {
  const { controller } = props;
  const { appearance, formOptions, text } = controller;
  const update = useFieldUpdate(props);
  const clear = () => {
    controller.clear();
    update([]);
  };
  return (
    <FilterFieldCell
      {...choiceCell(controller)}
      defaultRightProps={dateIcon}
      selectableRightProps={formOptions.editable ? removeAction(clear) : dateIcon}
      onPress={() => chooseTimeRange(controller, update)}
    >
      <FieldValue text={text} placeholder={appearance.placeholder} />
    </FilterFieldCell>
  );
});
