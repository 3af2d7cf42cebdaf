export {
  type CardPageContext,
  type EavPage,
  EavPageContext,
  EavPageModelDetailWrapperContext,
} from './contexts';
export type { CardPageInputs, CardProps } from './openCard';
export { eavNavigation, useEavNavigation } from './useEavNavigation';
