import { onTold } from '@/platform/instances';
import { AnalyticsService } from '@/services/analytics';
import { removeCopies } from '@/services/attachmentCopies';
import { setPreviewRoot, setSignInRoot } from '@/services/navigation';
import { followStored } from '@/services/network';
import { RemoteNotificationService } from '@/services/notifications';
import { configurations } from '@/services/scripts';
import { createSignOut, stepsAt } from '@/services/session';
import { mainUserStore, session } from '@/stores/mainUser';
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
  onTold('signed in', () => {
    if (session.current !== undefined) return void followStored().catch(() => {});
    session.begin();
    void setPreviewRoot();
  });
}
