import { type ChoiceItem, choiceKey, type SelectionFormProps, type SelectionKind } from '@/eav/forms';
import { ChoiceFilterController } from '../options';

const answers: SelectionKind<ChoiceItem, ChoiceItem> = {
  toItem: (option) => option,
  toRecord: (option) => option,
  getKey: choiceKey,
  getTitle: ({ text, title }) => text || title || '',
  getFilterValue: ({ id, isSpecial }) => (isSpecial && typeof id !== 'object' ? { special: id } : id),
};

/** Yes, no and the special values that the list offers. */
export class AbstractFilterFieldBooleanFormController extends ChoiceFilterController {
  constructor(props: SelectionFormProps<ChoiceItem>) {
    super(props, answers);
    this.ChipComponent = 'ChipBooleanFilterComponent';
  }

  override get selectedItemsWithRenderOptions() {
    return { selectedItems: this.store.selectedItems, getTitle: answers.getTitle! };
  }

  override getFilterValues() {
    return this.selected ? super.getFilterValues() : null;
  }

  override getFilterViewState() {
    return this.getFilterValues();
  }

  override getClone(): AbstractFilterFieldBooleanFormController {
    return new AbstractFilterFieldBooleanFormController(this.getCloneProps());
  }
}
