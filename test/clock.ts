/** The samples are made from the day, so every journey begins at one moment. The setting NOW names another. */
export const START = Date.parse(process.env.NOW ?? '2026-12-16T15:00:00+03:00');

/** Runs in a page or beside the platform: moves `Date`, and no timer. Gives a function that puts it back. */
export function shiftClock(by: number) {
  const real = Date;
  const now = () => real.now() + by;
  globalThis.Date = new Proxy(real, {
    construct: (_, parts, kind) => Reflect.construct(real, parts.length ? parts : [now()], kind),
    get: (_, name) => (name === 'now' ? now : Reflect.get(real, name)),
  });
  return () => {
    globalThis.Date = real;
  };
}

/** A date as the sample agent would write it, whatever the machine's zone. */
const dayOf = (time: number) => new Date(time).toLocaleDateString('ru-RU', { timeZone: 'Europe/Moscow' });

export const tomorrow = () => dayOf(Date.now() + 86_400_000);
export const thisYear = () => Number(dayOf(Date.now()).slice(-4));
