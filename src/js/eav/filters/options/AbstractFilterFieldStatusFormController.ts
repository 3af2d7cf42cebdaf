import { type ChoiceItem, choiceKey, type SelectionFormProps, type SelectionKind } from '@/eav/forms';
import { ChoiceFilterController, statusValue } from './ChoiceFilterController';

const statusItems: SelectionKind<ChoiceItem, ChoiceItem> = {
  toItem: (status) => status,
  toRecord: (status) => status,
  getKey: choiceKey,
  getTitle: ({ title }) => title ?? '',
  getFilterValue: statusValue,
};

export class AbstractFilterFieldStatusFormController extends ChoiceFilterController {
  constructor(props: SelectionFormProps<ChoiceItem>) {
    super(props, statusItems);
    this.ChipComponent = 'ChipsFilterFieldStatusComponent';
  }

  override getClone(): AbstractFilterFieldStatusFormController {
    return new AbstractFilterFieldStatusFormController(this.getCloneProps());
  }
}
