import { ConnectionError } from '@/platform/http';
import { MainUserStorage, mainUserStore, session, type TokenResponse } from '@/stores/mainUser';
import { signOut } from '@/utils/signOut';

/** When a JSON web token ends, in seconds since the epoch. */
function expiryOf(token: string): unknown {
  try {
    const payload = token.split('.')[1] ?? '';
    return JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/'))).exp;
  } catch {
    throw new Error('Не удалось прочитать данные сессии. Войдите ещё раз');
  }
}

function hasExpired(token: string | undefined) {
  const expiry = token && expiryOf(token);
  return typeof expiry === 'number' && Date.now() >= expiry * 1000;
}

/** One refresh for all who wait. */
let sharedRefresh: Promise<unknown> | undefined;

function refresh(user_info: TokenResponse | null) {
  const mine = session.current;
  sharedRefresh ??= mainUserStore
    .fetchAuthToken({ user_info })
    .catch((failure) => {
      // Without a connection nobody has refused anything: the next request tries again.
      if (failure instanceof ConnectionError) throw failure;
      endSession(mine);
    })
    .finally(() => {
      sharedRefresh = undefined;
    });
  return sharedRefresh;
}

/** Signs out, unless the session in which a request was refused has already been left. */
export function endSession(refused: number | undefined) {
  if (refused !== undefined && refused === session.current) signOut().debouncedLogout();
}

/** As they lie on the device; read again if a refresh has replaced them meanwhile. */
async function readTokens(): Promise<TokenResponse | null> {
  const held = mainUserStore.access_token;
  const stored = await MainUserStorage.getUserInfo();
  return held === mainUserStore.access_token ? stored : readTokens();
}

/**
 * The tokens for a request, renewed if they have run out. `given` are used in place of the stored ones, unless these
 * are the same and had to be renewed.
 */
export async function getTokens(given?: TokenResponse | null): Promise<TokenResponse | null> {
  const stored = await readTokens();
  // Another tab of the browser may have renewed them, and a refresh token serves only once.
  if (stored && mainUserStore.access_token) mainUserStore.setTokens(stored);
  if (!hasExpired(stored?.access_token)) return given ?? stored;
  await refresh(stored);
  const renewed = await MainUserStorage.getUserInfo();
  return given && given.access_token !== stored?.access_token ? given : renewed;
}
