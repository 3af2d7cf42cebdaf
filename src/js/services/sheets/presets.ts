import type { ScreenOptions } from '@/platform/navigation';

/** For sheets that are shown as modals: they animate their own panel and backdrop. */
export const Alpha: ScreenOptions = { animation: 'none', backgroundColor: 'transparent' };
export const ScaleY: ScreenOptions = { animation: 'none', backgroundColor: 'transparent' };
