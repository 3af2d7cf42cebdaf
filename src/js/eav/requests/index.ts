export {
  type CardReply,
  EavCardDataNetworkLayer,
  EavModelFavoriteNetworkLayer,
  EavModelLikesNetworkLayer,
  EavModelSearchNetworkLayer,
  EavModelSubscriptionsNl,
  type Liker,
} from './card';
export { type CreationRequestOptions, EavCreationNetworkLayer } from './create';
export { EavSearchListWithPaginationNetworkLayer } from './EavSearchListWithPaginationNetworkLayer';
export { PageLoader } from './PageLoader';
export {
  AbstractService,
  PAGE_SIZES,
  type PageHandler,
  type PageRequest,
  type PageResult,
  type PageSize,
  PaginationHelper,
  type PaginationOptions,
} from './PaginationHelper';
export {
  EavSearchListNetworkLayer,
  type GroupBy,
  type SearchCall,
  type SearchOptions,
  type SearchReply,
  type SortDirection,
  searchBody,
} from './search';
export { EavModelEditNetworkLayer, ENetworkSuccessStatusCode, type Entity } from './update';
export { usePaginationWrapper } from './usePaginationWrapper';
