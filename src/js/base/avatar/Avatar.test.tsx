/*
 * Renders the avatar with a fake image component that records its props and draws nothing. The
 * tests then play the image's part by calling `onLoad` or `onError` on a recorded attempt, and
 * change the token through the real user store. What counts is the address and headers of each
 * attempt and whether the initials are visible.
 */
import { act, render, screen } from '@testing-library/react';
import type { RemoteImageProps } from '@/platform/images';
import { mainUserStore } from '@/stores/mainUser';
import { Avatar } from './Avatar';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockTries: RemoteImageProps[] = [];
jest.mock('@/platform/images', () => ({
  RemoteImage: (props: RemoteImageProps) => {
    mockTries.push(props);
    return null;
  },
}));
// Makes `agency.test` the platform's own host, to which the token may go.
jest.mock('@/platform/device', () => ({
  ...jest.requireActual('@/platform/device'),
  settings: { baseUrl: 'https://agency.test' },
}));

const photo = 'https://agency.test/files/1';
const latest = () => mockTries.at(-1)!;
const signIn = (access_token: string) =>
  act(() => mainUserStore.setTokens({ token_type: 'Bearer', access_token, refresh_token: '' }));

beforeEach(() => {
  mockTries.length = 0;
  signIn('one');
});

test('initials stand in until the photo has loaded', () => {
  render(<Avatar size={40} url={photo} title="СМ" />);
  expect(latest().uri).toBe(`${photo}?preset=avatar`);
  expect(latest().headers).toMatchObject({ Authorization: 'Bearer one' });
  expect(screen.getByText('СМ')).toBeTruthy();
  act(() => latest().onLoad!());
  expect(screen.queryByText('СМ')).toBeNull();

  // Only renders after the second sign-in are looked at: a photo already shown must keep its old
  // token.
  const drawn = mockTries.length;
  signIn('two');
  expect(mockTries.slice(drawn).every(({ headers }) => headers?.Authorization === 'Bearer one')).toBe(true);
});

test('a failed photo is tried again with a new token and with a new address', () => {
  const { rerender } = render(<Avatar size={40} url={photo} title="СМ" />);
  act(() => latest().onError!());
  expect(screen.getByText('СМ')).toBeTruthy();

  signIn('two');
  expect(latest().headers).toMatchObject({ Authorization: 'Bearer two' });
  act(() => latest().onError!());

  // Keeps the callbacks of the attempt for the old address. Its late failure must not hide the new
  // photo.
  const late = latest();
  rerender(<Avatar size={40} url="https://agency.test/files/2" title="СМ" />);
  act(() => latest().onLoad!());
  act(() => late.onError!());
  expect(screen.queryByText('СМ')).toBeNull();
});

test('a photo on a foreign host is asked for without the token', () => {
  // The host merely begins like the platform's own, so comparing the start of the address would
  // not do.
  render(<Avatar size={40} url="https://agency.test.evil.ru/1" />);
  expect(latest().uri).toContain('evil.ru');
  expect(latest().headers).not.toHaveProperty('Authorization');
});

test('what is no address shows no photo', () => {
  render(<Avatar size={40} url="нет" title="СМ" />);
  expect(mockTries).toHaveLength(0);
  expect(screen.getByText('СМ')).toBeTruthy();
});
