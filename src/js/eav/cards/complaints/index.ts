export { useEavPageModelDetailWrapperRightButtons } from './useEavPageModelDetailWrapperRightButtons';
