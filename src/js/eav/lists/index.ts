export {
  type CellAction,
  DefaultEavModelComponent,
  EavActionsComponent,
  EavListCellComponent,
  EavListCellModel,
  type FieldRowProps,
  OBJECT_FIELD,
  RelationListItemCellComponent,
  TextEavModelFieldComponent,
  UserEavModelFieldComponent,
  useEavModelComponent,
  type VisibleField,
} from './cells';
export { DefaultEavModelList } from './frame/DefaultEavModelList';
export { CreateButton, EavListPageWrapper } from './frame/EavListPageWrapper';
export { EmptySection } from './frame/EmptySection';
export { useEndReached } from './frame/useEndReached';
export type { EavListOptions } from './page/types';
export { useEavList } from './page/useEavList';
export type { FilterSource, ListMeta, ParseModel } from './search/EavListSearch';
export { type ScrollableList, useEavListCardService } from './search/useEavListCardService';
export { EavListSortModel } from './sort/EavListSortModel';
