export { RefreshControl } from './RefreshControl';
export { refreshByKey } from './refreshByKey';
