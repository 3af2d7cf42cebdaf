import {
  RelationListItemCellComponent,
  TextEavModelFieldComponent,
  UserEavModelFieldComponent,
  type VisibleField,
} from '@/eav/lists';

/** Fields with their labels, each on one dotted line. */
export const labelled = (...ids: string[]): VisibleField[] => ids.map((external_id) => ({ external_id }));

/** A field's value without a label, on this many lines at most. 0 means no limit. */
export const text = (external_id: string, numberOfLines: number): VisibleField => ({
  external_id,
  component: TextEavModelFieldComponent,
  props: { numberOfLines },
});

export const person = (external_id: string): VisibleField => ({
  external_id,
  component: UserEavModelFieldComponent,
});

/** A related record, which can be pressed itself. */
export const related = (external_id: string, props?: VisibleField['props']): VisibleField => ({
  external_id,
  component: RelationListItemCellComponent,
  props,
});
