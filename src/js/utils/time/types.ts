import type { Dayjs } from '@/utils/dates';

export interface TimeRange {
  start?: Dayjs;
  end?: Dayjs;
}
