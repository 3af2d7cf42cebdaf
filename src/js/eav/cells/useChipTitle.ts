import type { StackSectionsItemsStore } from '@/components/selection';
import type { AbstractFilterFormController } from '@/eav/forms';

/** A field whose value is a choice of items. */
export type ChoiceController<T> = Pick<
  AbstractFilterFormController,
  'appearance' | 'fieldOptions' | 'formOptions'
> & { store: StackSectionsItemsStore<T> };

/** The text of a field's chip above a list. Call it in an observer. */
export function useChipTitle<T>({
  controller,
}: {
  controller: Pick<ChoiceController<T>, 'appearance' | 'store'>;
}) {
  const { store, appearance } = controller;
  const [first] = store.selectedItems;
  if (first === undefined) return { title: appearance.placeholder };
  const more = store.selectedSize > 1 ? `, еще ${store.selectedSize - 1}` : '';
  return { title: `${store.getTitle?.(first) ?? ''}${more}` };
}
