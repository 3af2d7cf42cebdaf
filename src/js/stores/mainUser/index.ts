export type { AuthUser } from './AuthUser';
export { LOCAL_STORAGE_KEYS, MainUserStorage } from './MainUserStorage';
export { MainUserStore, mainUserStore, RefusedRefreshError, useMainUserStore } from './MainUserStore';
export { session } from './session';
export type { TokenResponse } from './TokenResponse';
export { restoreToken, store, updateToken } from './tokenCopy';
export { getTokenUrl, postGrant } from './tokenEndpoint';
