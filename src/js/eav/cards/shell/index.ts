export { EavPageModelDetailWrapper } from './EavPageModelDetailWrapper';
