export { isAbortError } from '@/platform/http';
export { getTokens } from './authorization';
export { createUrlWithParams, type UrlParams } from './createUrlWithParams';
export {
  type AttributeErrors,
  asFetchError,
  type FetchErrorRecord,
  INTERNAL_ERROR,
  isOwnFault,
  rejectAbortError,
  throwFetchError,
} from './FetchErrorRecord';
export { failureAsJson } from './failureAsJson';
export { failureText, isToldByNetwork } from './failureText';
export { handleNot200Status } from './handleNot200Status';
export {
  type NetworkHookOptions,
  useAuthorizationNetworkService,
  useFetchVariables,
  useNetworkService,
} from './hooks';
export {
  isSuccessStatus,
  NetworkService,
  type NetworkStatus,
  type RequestOptions,
  type RequestRecord,
} from './NetworkService';
export { tellFailure } from './tellFailure';
export type { UploadOptions } from './upload';
export * from './urls';
