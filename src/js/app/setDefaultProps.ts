import type { ScreenOptions } from '@/services/navigation';

/** How every component is drawn and every screen shown unless they say otherwise. */
export function setDefaultProps(): ScreenOptions {
  return {
    animation: 'slide',
    backgroundColor: 'white',
    statusBar: { backgroundColor: 'white', style: 'dark' },
    bottomTabsVisible: false,
  };
}
