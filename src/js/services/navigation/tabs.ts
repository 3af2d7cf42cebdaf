import { navigationTree } from '@/platform/navigation';
import { ColorTheme } from '@/theme';

/** Each value is the tab's id and the fixed component id of its root screen. */
export const EBottomTabId = {
  DESKTOP: 'DESKTOP',
  CONFERENCES: 'ConferencesList',
  TASK: 'TASK',
  NOTIFICATION: 'NotificationList',
  MENU: 'MENU',
  BLANK: 'BLANK',
} as const;
export type BottomTabId = (typeof EBottomTabId)[keyof typeof EBottomTabId];

/** Tells a tab's root screen from any other component. */
export const MAIN_BOTTOM_TABS_SET: ReadonlySet<string> = new Set(Object.values(EBottomTabId));

export class BottomTabDotIndicatorService {
  static setDotIndicator({ tab, visible, badge }: { tab: BottomTabId; visible: boolean; badge?: string }) {
    navigationTree.mergeOptions(tab, {
      bottomTab: { dotIndicator: { visible, color: ColorTheme.YELLOW_900 }, badge, badgeColor: 'red' },
    });
  }
}
