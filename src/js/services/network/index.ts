export { isAbortError } from '@/platform/http';
export { followStored, getTokens, renewIfRefused } from './authorization';
export { createUrlWithParams } from './createUrlWithParams';
export {
  asFetchError,
  type FetchErrorRecord,
  INTERNAL_ERROR,
  isInTrouble,
  isOwnFault,
  throwFetchError,
  wasAnswered,
} from './FetchErrorRecord';
export { failureAsJson } from './failureAsJson';
export { failureText, isToldByNetwork, refusalText } from './failureText';
export { useAuthorizationNetworkService } from './hooks';
export { NetworkService, type RequestOptions, type RequestRecord } from './NetworkService';
export { countRecordChanges, onRecordChange } from './recordChanges';
export { tellFailure } from './tellFailure';
export * from './urls';
