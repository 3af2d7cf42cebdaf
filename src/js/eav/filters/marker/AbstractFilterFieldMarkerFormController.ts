import type { ChoiceItem, SelectionFormProps } from '@/eav/forms';
import { ChoiceFilterController, titledItems } from '../options';

/** Finds records by their colour markers. It has no chip above a list. */
export class AbstractFilterFieldMarkerFormController extends ChoiceFilterController {
  constructor(props: SelectionFormProps<ChoiceItem>) {
    super(props, titledItems);
  }

  override getClone(): AbstractFilterFieldMarkerFormController {
    return new AbstractFilterFieldMarkerFormController(this.getCloneProps());
  }
}
