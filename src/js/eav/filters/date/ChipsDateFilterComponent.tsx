import { observer } from 'mobx-react-lite';
import { FilterChips } from '@/eav/cells';
import type { FieldViewProps } from '@/eav/forms';
import { useFieldUpdate } from '../frame';
import type { AbstractFilterFieldDateFormController } from './AbstractFilterFieldDateFormController';
import { chooseTimeRange } from './chooseTimeRange';

export const ChipsDateFilterComponent = observer(function ChipsDateFilterComponent(
  props: FieldViewProps<AbstractFilterFieldDateFormController>,
) {
  const { controller } = props;
  const update = useFieldUpdate(props);
  return (
    <FilterChips
      selected={controller.selected}
      title={controller.text || controller.appearance.placeholder}
      onPress={() => chooseTimeRange(controller, update)}
    />
  );
});
