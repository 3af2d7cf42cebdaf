import { ColorTheme } from '@/theme';
import { MomentFormats } from '@/utils/dates';
import type { DiffTypeOfToday, TimeStore } from '@/utils/time';

const plain = { badgeColor: ColorTheme.BLACK_0_04, textColor: ColorTheme.BLACK };
const coloured = (badgeColor: string) => ({ badgeColor, textColor: ColorTheme.WHITE });

const days: Partial<Record<DiffTypeOfToday, { day?: string; badgeColor: string; textColor: string }>> = {
  past: coloured(ColorTheme.Red_600P),
  yesterday: { day: 'Вчера', ...coloured(ColorTheme.Red_600P) },
  today: { day: 'Сегодня', ...coloured(ColorTheme.TURQUOISE_300) },
  tomorrow: { day: 'Завтра', ...coloured(ColorTheme.Green_600) },
};

/** How urgent the next contact is. */
export function getDateTimeStyleObject({ timeStore }: { timeStore: TimeStore | undefined }) {
  if (!timeStore || timeStore.isEmpty) return { text: '...', ...plain };
  const { day, ...colors } = days[timeStore.getDiffTypeOfToday() ?? 'future'] ?? { day: undefined, ...plain };
  const text = day
    ? `${day}, ${timeStore.getText(MomentFormats.TIME)}`
    : timeStore.getText(MomentFormats.BEAUTIFUL_DATETIME);
  return { text, ...colors };
}
