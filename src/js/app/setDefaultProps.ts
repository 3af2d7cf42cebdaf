import type { ScreenOptions } from '@/services/navigation';
import { setTextDefaults } from './setTextDefaults';

/** How every component is drawn and every screen shown unless they say otherwise. */
export function setDefaultProps(): ScreenOptions {
  setTextDefaults();
  return {
    animation: 'slide',
    backgroundColor: 'white',
    statusBar: { backgroundColor: 'white', style: 'dark' },
    bottomTabsVisible: false,
  };
}
