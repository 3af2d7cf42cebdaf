import type { ChoiceItem, SelectionFormProps } from '@/eav/forms';
import { ChoiceFilterController, titledItems } from './ChoiceFilterController';

export class AbstractFilterFieldStatusFormController extends ChoiceFilterController {
  constructor(props: SelectionFormProps<ChoiceItem>) {
    super(props, titledItems);
    this.ChipComponent = 'ChipsFilterFieldStatusComponent';
  }

  override getClone(): AbstractFilterFieldStatusFormController {
    return new AbstractFilterFieldStatusFormController(this.getCloneProps());
  }
}
