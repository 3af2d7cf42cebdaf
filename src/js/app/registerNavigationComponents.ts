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

/** Gathers every `screens.ts`. */
export function registerNavigationComponents() {
  const found = require.context('../pages', true, /\/screens\.ts$/);
  found.keys().forEach(found);
  loadWithScreens((needs) => loadNeeded(needs as ScreenNeeds));
}

/** Preloaded: screens that report a lost connection or can open from anywhere. */
const atHand = [
  MODALIZE_NAVIGATION_COMPONENTS.DialogModalize.name,
  MODALIZE_NAVIGATION_COMPONENTS.ActionSheetModalize.name,
  MODALIZE_NAVIGATION_COMPONENTS.DefaultLoaderModalize.name,
];

/** Called while the person types the password, or beside the request that a stored session begins with. */
export function prepareFirstTab() {
  prepareScreen(NAVIGATION_COMPONENTS.DesktopsMainPage.name).catch(() => {});
}

/** Called while the start waits for its answer. Fetched over the network, they would hold up the first tab. */
export function prepareConfigurations() {
  if (areScriptsAtHand()) loadConfigurations().catch(() => {});
}

/** Called once the first tab of a session stands. */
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

/** One script of its own, which the first tab does not wait for. */
export const loadConfigurations = () => import('./configurations');
