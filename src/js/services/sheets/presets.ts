import type { ScreenOptions } from '@/platform/navigation';

/** How sheets that stand as modals come and go: their own panel and backdrop do the moving. */
export const Alpha: ScreenOptions = { animation: 'none', backgroundColor: 'transparent' };
export const ScaleY: ScreenOptions = { animation: 'none', backgroundColor: 'transparent' };
