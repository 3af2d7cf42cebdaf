/** The samples depend on the date, so all journeys start at the same time. NOW sets another one. */
export const START = Date.parse(process.env.NOW ?? '2026-12-16T15:00:00+03:00');

/** Runs in a page or beside the platform. Changes `Date`, but no timers. Returns a function to undo it. */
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

/** A date as the sample agent would write it, whatever the zone of the machine. */
const dayOf = (time: number) => new Date(time).toLocaleDateString('ru-RU', { timeZone: 'Europe/Moscow' });

export const dayFromNow = (days: number) => dayOf(Date.now() + days * 86_400_000);
export const tomorrow = () => dayFromNow(1);
export const thisYear = () => Number(dayOf(Date.now()).slice(-4));
