import { AnalyticsService } from '@/services/analytics';
import { setSignInRoot } from '@/services/navigation';
import { RemoteNotificationService } from '@/services/notifications';
import { createSignOut } from '@/services/session';
import { appMainBottomTabsService } from '@/services/signedIn';
import { mainUserStore } from '@/stores/mainUser';
import { navigationStateStore } from '@/stores/navigationState';
import { signOut } from '@/utils/signOut';
import { clearSession } from './clearSession';

/** Gives the rooms on the left what they ask of those on the right, as far as nobody is signed in yet. */
export function fillPorts() {
  signOut.fill(
    createSignOut({
      removePushRegistration: RemoteNotificationService.deleteDeviceToken,
      clear: [
        clearSession.counters,
        clearSession.conferences,
        () => navigationStateStore.clear(),
        () => mainUserStore.clear(),
        () => appMainBottomTabsService.clear(),
        clearSession.attachments,
        () => AnalyticsService.clear(),
      ],
      showSignIn: setSignInRoot,
    }),
  );
}
