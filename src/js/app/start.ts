import { registerRootComponent } from 'expo';
import { onReactionError } from 'mobx';
import { LogBox } from 'react-native';
import { appState } from '@/platform/appState';
import { serveDesk } from '@/platform/desk';
import { deviceInfo } from '@/platform/device';
import { MmkvStorageService } from '@/platform/keyValue';
import { navigationEvents, navigationTree } from '@/platform/navigation';
import { setUpScripts } from '@/platform/scripts';
import { holdSplash } from '@/platform/splash';
import { CrashAnalyticsService, NavigationAnalyticsService, reportFault } from '@/services/analytics';
import { EBottomTabId, NAVIGATION_COMPONENTS, setPreviewRoot } from '@/services/navigation';
import { localNotifyService } from '@/services/toasts';
import { MainUserStorage } from '@/stores/mainUser';
import { GlobalTimeService } from '@/utils/dates';
import { App } from './App';
import './firstScreens';
import { push } from '@/platform/push';
import { RemoteNotificationService, receiveBackgroundMessage } from '@/services/notifications';
import { fillPorts } from './ports';
import {
  prepareAtHand,
  prepareConfigurations,
  prepareFirstTab,
  registerNavigationComponents,
} from './registerNavigationComponents';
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

/** If iOS has launched the app for a push, waits until the user opens it: iOS may stop it before that. */
function begin() {
  if (deviceInfo.system !== 'ios' || appState.current !== 'background') return void setPreviewRoot();
  const stop = appState.onActive(() => {
    stop();
    void setPreviewRoot();
  });
}

/** An iPhone keeps the session of a deleted app. The next user to install the app must not get it. */
async function forgetEarlierInstallation() {
  if (deviceInfo.system !== 'ios') return;
  const installation = new MmkvStorageService<boolean>({ storageName: 'INSTALLATION' });
  if (installation.has('begun')) return;
  await MainUserStorage.clear();
  installation.set('begun', true);
}

/** Runs once when the script loads. */
export function start() {
  GlobalTimeService.localeTime('ru');
  LogBox.ignoreLogs(ignoredWarnings);
  setUpScripts();
  fillPorts();
  registerNavigationComponents();
  silenceConsole();
  // MobX catches errors in reactions and reports them only to the console.
  onReactionError((error) => reportFault('A reaction has failed', error));
  serveDesk();
  push.handleInBackground(receiveBackgroundMessage);
  void RemoteNotificationService.finishRemoval();
  const letSplashGo = holdSplash();
  const stop = navigationEvents.appeared.listen(() => {
    stop();
    letSplashGo();
  });
  let hasSession = false;
  navigationEvents.appeared.listen(({ componentId, componentName }) => {
    void NavigationAnalyticsService.setAppearingView({ componentName });
    if (componentName === NAVIGATION_COMPONENTS.Preview.name && hasSession) prepareConfigurations();
    if (componentName === NAVIGATION_COMPONENTS.SignIn.name) prepareFirstTab();
    if (componentId === EBottomTabId.DESKTOP) prepareAtHand();
  });
  navigationEvents.notLoaded.listen(({ message, cause }) => {
    CrashAnalyticsService.reportError({ error: cause as Error, domain: 'Navigation' });
    void localNotifyService.showError(message);
  });
  navigationEvents.launched.listen(() => {
    navigationTree.setDefaultOptions(setDefaultProps());
    begin();
  });
  void forgetEarlierInstallation().catch(() => {});
  MainUserStorage.getUserInfo().then(
    (tokens) => {
      hasSession = !!tokens;
      if (tokens) prepareFirstTab();
    },
    () => {},
  );
  registerRootComponent(App);
}
