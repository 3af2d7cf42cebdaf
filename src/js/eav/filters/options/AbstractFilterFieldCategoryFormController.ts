import { type ChoiceItem, categoryItems, type FieldEntity, type SelectionFormProps } from '@/eav/forms';
import { ChoiceFilterController } from './ChoiceFilterController';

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
