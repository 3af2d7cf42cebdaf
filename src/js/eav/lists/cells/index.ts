export { DefaultEavModelComponent } from './DefaultEavModelComponent';
export { type CellAction, EavActionsComponent } from './EavActionsComponent';
export { EavListCellComponent } from './EavListCellComponent';
export { EavListCellModel } from './EavListCellModel';
export { OBJECT_FIELD, RelationListItemCellComponent } from './RelationListItemCellComponent';
export { TextEavModelFieldComponent } from './TextEavModelFieldComponent';
export type { FieldRowProps, VisibleField } from './types';
export { UserEavModelFieldComponent } from './UserEavModelFieldComponent';
export { useEavModelComponent } from './useEavModelComponent';
