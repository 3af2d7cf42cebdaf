import {
  type ChoiceItem,
  choiceKey,
  type FieldEntity,
  type SelectionFormProps,
  type SelectionKind,
} from '@/eav/forms';
import { ChoiceFilterController } from './ChoiceFilterController';

const categoryItems: SelectionKind<ChoiceItem, ChoiceItem> = {
  toItem: (option) => option,
  toRecord: (option) => option,
  getKey: choiceKey,
  getTitle: ({ title, text }) => title ?? text ?? '',
  getFilterValue: ({ id }) => id,
};

export class AbstractFilterFieldCategoryFormController extends ChoiceFilterController {
  constructor(props: SelectionFormProps<ChoiceItem>) {
    super(props, categoryItems);
    this.ChipComponent = 'ChipsCategoryFilterComponent';
  }

  override getFilterValues() {
    return this.selected ? super.getFilterValues() : null;
  }

  override getEntityForCreate(): FieldEntity {
    const ids = this.store.selectedItems.map(({ id }) => id);
    const value = this.formOptions.multiple && ids.length > 0 ? ids : (ids[0] ?? null);
    return { type: this.fieldOptions.external_id, value };
  }

  override getClone(): AbstractFilterFieldCategoryFormController {
    return new AbstractFilterFieldCategoryFormController(this.getCloneProps());
  }
}
