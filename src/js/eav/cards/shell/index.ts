export { EavPageModelDetailWrapper } from './EavPageModelDetailWrapper';
export type { EavPageModelDetailWrapperProps } from './types';
