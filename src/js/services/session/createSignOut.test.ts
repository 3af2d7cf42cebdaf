/** @jest-environment node */
import { asyncStore } from '@/platform/asyncStore';
import { startAnew } from '@/platform/instances';
import { MainUserStorage, mainUserStore, session } from '@/stores/mainUser';
import { createSignOut } from './createSignOut';
import { onSignOut } from './steps';

jest.mock('@/platform/instances', () => ({ onTold: jest.fn(), startAnew: jest.fn(), tellOthers: jest.fn() }));

const tokens = { access_token: 'old' };
const newer = { access_token: 'new' };
const stored = () => MainUserStorage.getUserInfo();

const unfinished: (() => void)[] = [];
afterEach(() => {
  for (const end of unfinished.splice(0)) end();
});

/** A sign-out whose push removal ends when the test says so. */
function setUp() {
  const steps: string[] = [];
  let endRemoval = () => {};
  const removal = new Promise<void>((resolve) => {
    endRemoval = resolve;
  });
  unfinished.push(() => endRemoval());
  const signOut = createSignOut({
    removePushRegistration: async () => {
      steps.push(`remove as ${(await stored())?.access_token}`);
      await removal;
    },
    clear: () => [
      () => steps.push('counters'),
      () => {
        throw new Error('A store that cannot forget');
      },
      () => mainUserStore.clear(),
      () => steps.push('analytics'),
    ],
    showSignIn: async () => void steps.push('sign in'),
  });
  return { steps, endRemoval: () => endRemoval(), signOut };
}

beforeEach(async () => {
  session.begin();
  await MainUserStorage.setUserInfo(tokens);
  mainUserStore.setUserData({ id: 1 });
});

test('forgets in order, and wipes the tokens once the platform has let go of the device', async () => {
  const { steps, endRemoval, signOut } = setUp();
  await signOut.Logout();
  expect(mainUserStore.id).toBeUndefined();
  expect(await stored()).toEqual(tokens);
  expect(steps).toEqual(['counters', 'analytics', 'sign in', 'remove as old']);
  // Requests of the sign-out belong to no session, so their refusal causes no second sign-out.
  expect(session.current).toBeUndefined();
  endRemoval();
  await new Promise((resolve) => setTimeout(resolve));
  expect(await stored()).toBeNull();
  expect(session.current).toBeUndefined();
});

test('what was typed outlives a session that ends by itself, and nobody who leaves by themselves', async () => {
  const forget = jest.fn();
  onSignOut('typed', forget);
  await setUp().signOut.debouncedLogout();
  expect(forget).not.toHaveBeenCalled();
  await setUp().signOut.Logout();
  expect(forget).toHaveBeenCalledTimes(1);
});

test('spares whoever signs in meanwhile', async () => {
  const { endRemoval, signOut } = setUp();
  await signOut.Logout();
  session.begin();
  await MainUserStorage.setUserInfo(newer);
  endRemoval();
  await new Promise((resolve) => setTimeout(resolve));
  expect(await stored()).toEqual(newer);
  await session.finishLeaving();
  expect(await stored()).toEqual(newer);
});

test('spares whoever signs in meanwhile in another tab', async () => {
  const { endRemoval, signOut } = setUp();
  await signOut.Logout();
  // What a sign-in in another tab does: it removes the marker, and stores its tokens.
  await asyncStore.removeItem('SIGNED_OUT');
  await MainUserStorage.setUserInfo(newer);
  endRemoval();
  await new Promise((resolve) => setTimeout(resolve));
  expect(await stored()).toEqual(newer);
});

test('in a tab beside which somebody else has signed in ends nothing of theirs', async () => {
  const tokensOf = (sub: number) => ({ access_token: `.${btoa(JSON.stringify({ sub }))}.` });
  mainUserStore.setTokens(tokensOf(1));
  await MainUserStorage.setUserInfo(tokensOf(2));
  const { steps, signOut } = setUp();
  void signOut.Logout();
  await new Promise((resolve) => setTimeout(resolve));
  expect(startAnew).toHaveBeenCalledTimes(1);
  expect(steps).toEqual([]);
  expect(await stored()).toEqual(tokensOf(2));
  mainUserStore.clear();
});

test('does not wait for ever', async () => {
  jest.useFakeTimers();
  const { signOut } = setUp();
  await signOut.Logout();
  await jest.advanceTimersByTimeAsync(6000);
  jest.useRealTimers();
  expect(await stored()).toBeNull();
});

test('is finished by the next start when the app is closed halfway', async () => {
  await setUp().signOut.Logout();
  await session.finishLeaving();
  expect(await stored()).toBeNull();
});

test('triggers that come together share one, the next one signs out again', async () => {
  const { steps, signOut } = setUp();
  expect(signOut.debouncedLogout()).toBe(signOut.debouncedLogout());
  await signOut.debouncedLogout();
  await signOut.debouncedLogout();
  expect(steps.filter((step) => step === 'sign in')).toHaveLength(2);
});

test.each([
  { case: 'a failed start keeps the tokens for the next one', by: 'debouncedLogout' as const, kept: tokens },
  { case: 'a pressed button forgets them', by: 'Logout' as const, kept: null },
])('without a loaded user $case', async ({ by, kept }) => {
  mainUserStore.clear();
  const { endRemoval, signOut } = setUp();
  endRemoval();
  await signOut[by]();
  await new Promise((resolve) => setTimeout(resolve));
  expect(await stored()).toEqual(kept);
});
