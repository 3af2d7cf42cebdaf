import { type ChoiceItem, choiceKey, type SelectionFormProps, type SelectionKind } from '@/eav/forms';
import { ChoiceFilterController, statusValue } from '../options';

const markerItems: SelectionKind<ChoiceItem, ChoiceItem> = {
  toItem: (marker) => marker,
  toRecord: (marker) => marker,
  getKey: choiceKey,
  getTitle: ({ title }) => title ?? '',
  getFilterValue: statusValue,
};

/** Finds records by their colour markers. It has no chip above a list. */
export class AbstractFilterFieldMarkerFormController extends ChoiceFilterController {
  constructor(props: SelectionFormProps<ChoiceItem>) {
    super(props, markerItems);
  }

  override getClone(): AbstractFilterFieldMarkerFormController {
    return new AbstractFilterFieldMarkerFormController(this.getCloneProps());
  }
}
