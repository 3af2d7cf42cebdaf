import { MINUTE, PLATFORM_ZONE, platformDate, readDate, relativeSpan } from '../dates';
import { type Asking, type FieldType, range, Wrong } from './fieldType';

/** One end of a filter's range: a time, or a relative day or month, which includes its last second. */
const end = (value: unknown, { world, user }: Asking, isLast: boolean) => {
  if (value == null) return null;
  const span = relativeSpan(value, world.now().getTime(), user.timezone ?? PLATFORM_ZONE);
  if (span) return isLast ? span.last : span.first;
  const at = readDate(value);
  if (at === null) throw new Wrong('Неверная дата.');
  return at;
};

/** Stored in milliseconds. Samples count days from the platform's present time: -1.5 is 36 hours ago. */
export const date: FieldType<number> = {
  keep(sent) {
    const at = readDate(sent);
    if (at === null) throw new Wrong('Неверная дата.');
    return at;
  },
  sample(plain, _, world) {
    if (typeof plain === 'number')
      return Math.round(world.now().getTime() / MINUTE + plain * 24 * 60) * MINUTE;
    return plain instanceof Date ? plain.getTime() : Date.parse(String(plain));
  },
  show: (at) => ({ value: platformDate(at) }),
  meets(at, wanted, _, asking) {
    const { from, to } = range(wanted);
    const [first, last] = [end(from, asking, false), end(to, asking, true)];
    return (first === null || at >= first) && (last === null || at <= last);
  },
  order: (at) => at,
};
