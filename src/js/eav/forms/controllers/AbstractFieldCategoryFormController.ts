import type { FieldEntity } from '../entity';
import { type ChoiceItem, choiceKey, isSameSet } from './choice';
import {
  SelectionFormController,
  type SelectionFormProps,
  type SelectionKind,
} from './SelectionFormController';

export const categoryItems: SelectionKind<ChoiceItem, ChoiceItem> = {
  toItem: (option) => option,
  toRecord: (option) => option,
  getKey: choiceKey,
  getTitle: ({ title, text }) => title ?? text ?? '',
  getFilterValue: ({ id }) => id,
};

export class AbstractFieldCategoryFormController extends SelectionFormController<ChoiceItem, ChoiceItem> {
  constructor(props: SelectionFormProps<ChoiceItem>) {
    super(props, categoryItems);
  }

  get initKeys(): ReadonlySet<string> {
    return new Set(this.initData.selectedItems.map(choiceKey));
  }

  override checkDidChange(): boolean {
    return !isSameSet(this.initKeys, this.store.selectedKeys);
  }

  override getEntityForCreate(): FieldEntity {
    const ids = this.store.selectedItems.map(({ id }) => id);
    const chosen = this.formOptions.multiple ? ids : ids[0];
    return { type: this.fieldOptions.external_id, value: ids.length > 0 ? chosen : null };
  }

  override getClone(): AbstractFieldCategoryFormController {
    return new AbstractFieldCategoryFormController(this.getCloneProps());
  }
}
