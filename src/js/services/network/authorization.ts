import { exclusively, startAnew } from '@/platform/instances';
import {
  claimsOf,
  MainUserStorage,
  mainUserStore,
  RefusedRefreshError,
  session,
  type TokenResponse,
} from '@/stores/mainUser';
import { signOut } from '@/utils/signOut';

function hasExpired(token: string | undefined) {
  const expiry = token && claimsOf(token).exp;
  return typeof expiry === 'number' && Date.now() >= expiry * 1000;
}

/** One refresh for all who wait. */
let sharedRefresh: Promise<unknown> | undefined;

/** A promise that never settles: every screen is about to be replaced. */
export const never = () => new Promise<never>(() => {});

/**
 * The stored tokens. Another tab of the browser may have renewed them, or signed somebody else in: then this one starts
 * anew as that person, and the promise never settles.
 */
export async function followStored(): Promise<TokenResponse | null> {
  const stored = await readTokens();
  const held = mainUserStore.access_token;
  if (!stored?.access_token || !held || held === stored.access_token) return stored;
  if (claimsOf(held).sub !== claimsOf(stored.access_token).sub) {
    startAnew();
    return never();
  }
  mainUserStore.setTokens(stored);
  return stored;
}

/** A refresh token is single-use, so tabs take a lock, and the second one finds the tokens renewed. */
const renew = () =>
  exclusively('tokens', async () => {
    const user_info = await followStored();
    if (hasExpired(user_info?.access_token)) await mainUserStore.fetchAuthToken({ user_info });
  });

function refresh() {
  const mine = session.current;
  sharedRefresh ??= renew()
    .catch((failure) => {
      // Where nobody has refused anything, the next request tries again.
      if (!(failure instanceof RefusedRefreshError)) throw failure;
      endSession(mine);
    })
    .finally(() => {
      sharedRefresh = undefined;
    });
  return sharedRefresh;
}

/** Signs out, unless the session in which a request was refused has already been left. */
export function endSession(refused: number | undefined) {
  if (refused !== undefined && refused === session.current) void signOut().debouncedLogout();
}

/** The tokens as they lie on the device, read again if a refresh has replaced them meanwhile. */
async function readTokens(): Promise<TokenResponse | null> {
  const held = mainUserStore.access_token;
  const stored = await MainUserStorage.getUserInfo();
  return held === mainUserStore.access_token ? stored : readTokens();
}

/**
 * The tokens for a request, renewed if they have expired. `given` are used in place of the stored ones, unless these
 * are the same and had to be renewed.
 */
export async function getTokens(given?: TokenResponse | null): Promise<TokenResponse | null> {
  const stored = await followStored();
  if (!hasExpired(stored?.access_token)) return given ?? stored;
  await refresh();
  const renewed = await followStored();
  return given && given.access_token !== stored?.access_token ? given : renewed;
}
