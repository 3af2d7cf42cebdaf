export { type Chats, chats } from './chats';
export {
  type CardPageContext,
  type EavPage,
  EavPageContext,
  EavPageModelDetailWrapperContext,
} from './contexts';
export type { EditedGroup, EditPageInputs, FormsEditPageInputs } from './editInputs';
export { AbstractFormsModalizeModel, type FormsSheetInputs, toBottomSheetFormsModalize } from './formsSheet';
export {
  type CardPageInputs,
  type CardProps,
  cardAddress,
  hasGenericCard,
  prepareCard,
} from './openCard';
export { popIfShown } from './popIfShown';
export type { CreationInputs, PageCreationInputs } from './stepCreation';
export { eavNavigation, useEavNavigation } from './useEavNavigation';
export { useOwnWork } from './useOwnWork';
export { useCreationThenCard, useRelatedCreation } from './useRelatedCreation';
export { ERelationTypes, relationRoute, useRelationRoute } from './useRelationRoute';
