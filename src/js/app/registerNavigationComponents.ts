import { afterInteractions } from '@/platform/interactions';
import { loadWithScreens, prepareScreen } from '@/platform/navigation';
import { areScriptsAtHand } from '@/platform/scripts';
import {
  MODALIZE_NAVIGATION_COMPONENTS,
  NAVIGATION_COMPONENTS,
  type ScreenNeeds,
} from '@/services/navigation';

declare const require: {
  context(folder: string, deep: boolean, name: RegExp): { (key: string): unknown; keys(): string[] };
};

export function registerNavigationComponents() {
  const found = require.context('../pages', true, /\/screens\.ts$/);
  found.keys().forEach(found);
  loadWithScreens((needs) => loadNeeded(needs as ScreenNeeds));
}

/** Preloaded, since these screens report a lost connection or can be opened from anywhere. */
const atHand = [
  MODALIZE_NAVIGATION_COMPONENTS.DialogModalize.name,
  MODALIZE_NAVIGATION_COMPONENTS.ActionSheetModalize.name,
  MODALIZE_NAVIGATION_COMPONENTS.DefaultLoaderModalize.name,
];

/** Called while the user types the password, or during the first request of a stored session. */
export function prepareFirstTab() {
  prepareScreen(NAVIGATION_COMPONENTS.DesktopsMainPage.name).catch(() => {});
}

/** Called while the start waits for its answer. Only for cached scripts: others would delay the first tab. */
export function prepareConfigurations() {
  if (areScriptsAtHand()) loadConfigurations().catch(() => {});
}

/** Called when the first tab of a session is shown. */
export function prepareAtHand() {
  afterInteractions(() => {
    for (const name of atHand) prepareScreen(name).catch(() => {});
  });
}

async function loadNeeded(needs: ScreenNeeds) {
  if (needs === 'nothing') return;
  await loadConfigurations();
  if (needs === 'forms' || needs === 'stories') await import('./formConfigurations');
  if (needs === 'stories') await import('./stories');
}

/** A separate script, so that the first tab need not wait for it. */
export const loadConfigurations = () => import('./configurations');
