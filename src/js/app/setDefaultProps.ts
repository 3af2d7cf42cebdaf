import type { ScreenOptions } from '@/services/navigation';

/** The default options of all screens. */
export function setDefaultProps(): ScreenOptions {
  return {
    animation: 'slide',
    backgroundColor: 'white',
    statusBar: { backgroundColor: 'white', style: 'dark' },
    bottomTabsVisible: false,
  };
}
