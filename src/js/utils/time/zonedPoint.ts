import type { Dayjs } from '@/utils/dates';
import { inZone, zoneOffset } from '@/utils/zones';

const MINUTE = 60_000;

/** The instant at which the zone's clocks show this day ("YYYY-MM-DD") and this many minutes after midnight. */
export function zonedPoint(day: string, minutes: number, zone: string): Dayjs {
  const wall = Date.parse(`${day}T00:00:00Z`) + minutes * MINUTE;
  // The first guess may lie on the other side of a clock change.
  const near = wall - zoneOffset(zone, wall) * MINUTE;
  return inZone(wall - zoneOffset(zone, near) * MINUTE, zone);
}
