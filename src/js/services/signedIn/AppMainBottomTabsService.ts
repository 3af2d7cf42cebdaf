import { reportFault } from '@/services/analytics';
import { isOwnFault } from '@/services/network';
import { deeplinkingService } from './DeeplinkingService';
import { type TabServices, tabServices } from './ports';

interface SignedInServices extends TabServices {
  linkingService: Pick<typeof deeplinkingService, 'init' | 'clear'>;
}

/** The services that were started last. All instances of the class below use the same ones. */
let running: SignedInServices | undefined;

/** Starts the services behind the tabs when a user has signed in. */
export class AppMainBottomTabsService {
  constructor(private given: Partial<SignedInServices> = {}) {}

  loadAllServices(): void {
    const services = { linkingService: deeplinkingService, ...tabServices(), ...this.given };
    running = services;
    void start(() => services.conferenceService.updateList());
    void start(() => services.communicationsService.init());
    void start(() => services.notificationService.init());
    void start(() => services.taskService.init());
    void start(() => services.linkingService.init());
    void start(() => services.metaCommunicationsService.init());
  }

  /** A sign-out may come before the services are started. Only the one for links already runs then. */
  clear(): void {
    (running?.linkingService ?? deeplinkingService).clear();
    running?.communicationsService.clear();
    running?.metaCommunicationsService.clear();
    running = undefined;
  }
}

/** A service reports its failed requests itself. None of them may keep the others from starting. */
async function start(run: () => unknown) {
  try {
    await run();
  } catch (failure) {
    if (isOwnFault(failure)) reportFault('A service of the tabs did not start', failure);
  }
}

export const appMainBottomTabsService = new AppMainBottomTabsService();
