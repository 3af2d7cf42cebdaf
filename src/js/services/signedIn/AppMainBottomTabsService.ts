import { reportFault } from '@/services/analytics';
import { isOwnFault } from '@/services/network';
import { deeplinkingService } from './DeeplinkingService';
import { type TabServices, tabServices } from './ports';

interface SignedInServices extends TabServices {
  linkingService: Pick<typeof deeplinkingService, 'init' | 'clear'>;
}

/** Started last, by whichever instance: all of them drive the same services. */
let running: SignedInServices | undefined;

/** Starts together what keeps the tabs fed while a user is signed in. */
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

  /** A sign-out can come before anything has started but the links, which come first. */
  clear(): void {
    (running?.linkingService ?? deeplinkingService).clear();
    running?.communicationsService.clear();
    running?.metaCommunicationsService.clear();
    running = undefined;
  }
}

/** Each service tells of its failed requests; none may keep the others from starting. */
async function start(run: () => unknown) {
  try {
    await run();
  } catch (failure) {
    if (isOwnFault(failure)) reportFault('A service of the tabs did not start', failure);
  }
}

export const appMainBottomTabsService = new AppMainBottomTabsService();
