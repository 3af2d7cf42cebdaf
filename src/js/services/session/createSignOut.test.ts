/** @jest-environment node */
import { MainUserStorage, mainUserStore, session } from '@/stores/mainUser';
import { createSignOut } from './createSignOut';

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
  // Requests of the sign-out itself belong to no session: their refusal signs nobody out.
  expect(session.current).toBeUndefined();
  endRemoval();
  await new Promise((resolve) => setTimeout(resolve));
  expect(await stored()).toBeNull();
  expect(session.current).toBeUndefined();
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
