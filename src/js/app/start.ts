import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
import { navigationEvents, navigationTree } from '@/platform/navigation';
import { letWheelMoveStrips } from '@/platform/wheel';
import { CrashAnalyticsService, NavigationAnalyticsService } from '@/services/analytics';
import { EBottomTabId, setPreviewRoot } from '@/services/navigation';
import { localNotifyService } from '@/services/toasts';
import { GlobalTimeService } from '@/utils/dates';
import { App } from './App';
import './firstScreens';
import { receiveInBackground } from './backgroundMessages';
import { fillPorts } from './ports';
import { prepareAtHand, registerNavigationComponents } from './registerNavigationComponents';
import { setDefaultProps } from './setDefaultProps';
import { silenceConsole } from './silenceConsole';

const ignoredWarnings = [
  'RNGestureHandler',
  'Failed prop type',
  'Require cycle: ',
  'Require cycle:',
  '[mobx] Out',
  'Warning: Overriding',
  'Possible Unhandled Promise Rejectio',
];

/** Runs once when the script loads. */
export function start() {
  GlobalTimeService.localeTime('ru');
  LogBox.ignoreLogs(ignoredWarnings);
  fillPorts();
  registerNavigationComponents();
  silenceConsole();
  letWheelMoveStrips();
  receiveInBackground();
  navigationEvents.appeared.listen(({ componentId, componentName }) => {
    void NavigationAnalyticsService.setAppearingView({ componentName });
    if (componentId === EBottomTabId.DESKTOP) prepareAtHand();
  });
  navigationEvents.notLoaded.listen(({ message, cause }) => {
    CrashAnalyticsService.reportError({ error: cause as Error, domain: 'Navigation' });
    void localNotifyService.showError(message);
  });
  navigationEvents.launched.listen(() => {
    navigationTree.setDefaultOptions(setDefaultProps());
    void setPreviewRoot();
  });
  registerRootComponent(App);
}
