import {
  type ChoiceItem,
  choiceKey,
  type FieldEntity,
  SelectionFormController,
  type SelectionKind,
} from '@/eav/forms';
import { getEntityForCreate } from '../store';

/** A filter field with a fixed list of options, including special values. */
export abstract class ChoiceFilterController extends SelectionFormController<ChoiceItem, ChoiceItem> {
  override getFilterValues(): unknown[] | null {
    return this.store.getFilterValues();
  }

  override getFilterViewState(): unknown {
    return this.selected ? { value: this.store.getFilterValues(), inverted: false } : null;
  }

  override getEntityForCreate(mainUserId?: number): FieldEntity | undefined {
    const { store, formOptions, fieldOptions } = this;
    return getEntityForCreate({ store, formOptions, fieldOptions, mainUserId });
  }
}

/** Statuses and markers. */
export const titledItems: SelectionKind<ChoiceItem, ChoiceItem> = {
  toItem: (record) => record,
  toRecord: (record) => record,
  getKey: choiceKey,
  getTitle: ({ title }) => title ?? '',
  // The id of a special record may look like an ordinary one.
  getFilterValue: ({ id, isSpecial }) => (isSpecial && typeof id !== 'object' ? { isSpecial: id } : id),
};
