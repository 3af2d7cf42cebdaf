export { DefaultEavModelComponent, EavModelAppearanceStyle } from './DefaultEavModelComponent';
export { DefaultEavModelFieldComponent } from './DefaultEavModelFieldComponent';
export { EavListCellComponent } from './EavListCellComponent';
export { EavListCellModel } from './EavListCellModel';
export { OBJECT_FIELD, RelationListItemCellComponent } from './RelationListItemCellComponent';
export { TextEavModelFieldComponent } from './TextEavModelFieldComponent';
export type { FieldRowProps, VisibleField } from './types';
export { UserEavModelFieldComponent } from './UserEavModelFieldComponent';
export { type FieldRow, useEavModelComponent } from './useEavModelComponent';
