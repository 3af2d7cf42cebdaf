import { AnalyticsService } from '@/services/analytics';
import { removeCopies } from '@/services/attachmentCopies';
import { setSignInRoot } from '@/services/navigation';
import { RemoteNotificationService } from '@/services/notifications';
import { configurations } from '@/services/scripts';
import { createSignOut, stepsAt } from '@/services/session';
import { mainUserStore } from '@/stores/mainUser';
import { navigationStateStore } from '@/stores/navigationState';
import { signOut } from '@/utils/signOut';
import { loadConfigurations } from './registerNavigationComponents';

/** Fills the ports that are needed before sign-in. */
export function fillPorts() {
  configurations.fill({ load: loadConfigurations });
  signOut.fill(
    createSignOut({
      removePushRegistration: RemoteNotificationService.deleteDeviceToken,
      clear: () => [
        ...(stepsAt('counters') ?? []),
        ...(stepsAt('conferences') ?? []),
        () => navigationStateStore.clear(),
        () => mainUserStore.clear(),
        ...(stepsAt('services') ?? []),
        ...(stepsAt('attachments') ?? [() => removeCopies()]),
        () => AnalyticsService.clear(),
      ],
      showSignIn: setSignInRoot,
    }),
  );
}
