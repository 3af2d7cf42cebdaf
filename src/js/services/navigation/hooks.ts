import { useEffect } from 'react';
import { appState } from '@/platform/appState';
import { type ComponentEvent, navigationEvents, navigationTree, useComponentId } from '@/platform/navigation';
import { navigationStateStore } from '@/stores/navigationState';
import { MAIN_BOTTOM_TABS_SET } from './tabs';

/** Keeps the screen's status-bar colour whenever it appears or the app comes back to the foreground. */
export function useNavigationStatusBarAppearance({ backgroundColor }: { backgroundColor: string }) {
  const componentId = useComponentId();
  useEffect(() => {
    if (!componentId) return;
    const apply = () => navigationTree.mergeOptions(componentId, { statusBar: { backgroundColor } });
    // A screen's effects run before it is reported as appeared, so its first appearance is heard too.
    const ends = [
      navigationEvents.appeared.listen((event) => event.componentId === componentId && apply()),
      appState.onActive(apply),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, [componentId, backgroundColor]);
}

/** Called by the root screen of each tab. Cards from outside open on the tab that was selected last. */
export function useMainBottomTabScreen() {
  useEffect(() => {
    const record = (id: string) => {
      if (MAIN_BOTTOM_TABS_SET.has(id)) navigationStateStore.setMainBottomTabCurrentComponentId(id);
    };
    const ends = [
      navigationEvents.appeared.listen(({ componentId }: ComponentEvent) => record(componentId)),
      // If a card covers the tab's root, the card appears instead of the root.
      navigationEvents.tabSelected.listen(({ tabId }) => record(tabId)),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, []);
}

/** Whether the tab of this root screen is selected: hidden tabs are mounted, too. For observers only. */
export const useIsSelectedTab = () =>
  useComponentId() === navigationStateStore.currentMainBottomTabComponentId;

/** Handles the hardware Back of one screen. Other handlers do not get the press. */
export function useNavigationButtonPressed(
  componentId: string | undefined,
  handler: (event: { componentId: string; buttonId: 'back' }) => void,
) {
  useEffect(
    () =>
      componentId
        ? navigationTree.back.bind(componentId, () => handler({ componentId, buttonId: 'back' }))
        : undefined,
    [componentId, handler],
  );
}
