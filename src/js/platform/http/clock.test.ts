/** @jest-environment node */
import { followClock, platformNow } from './clock';

const MINUTE = 60_000;

test.each([
  { case: 'the platform', headers: {}, ahead: 5 },
  { case: 'the platform, to be asked again each time', headers: { 'cache-control': 'max-age=0' }, ahead: 5 },
  { case: "somebody else's cache", headers: { age: '300' }, ahead: 0 },
  { case: "the browser's cache", headers: { 'cache-control': 'private, max-age=600' }, ahead: 0 },
])('an answer of $case puts the clock forward by $ahead minutes', ({ headers, ahead }) => {
  const answer = (by: number, others?: object) =>
    followClock(
      new Response('', { headers: { date: new Date(Date.now() + by * MINUTE).toUTCString(), ...others } }),
    );
  answer(0);
  answer(5, headers);
  expect(Math.abs(platformNow() - Date.now() - ahead * MINUTE)).toBeLessThan(2000);
});
