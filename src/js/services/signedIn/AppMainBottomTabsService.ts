import { deeplinkingService } from './DeeplinkingService';
import { type TabServices, tabServices } from './ports';

interface SignedInServices extends TabServices {
  linkingService: Pick<typeof deeplinkingService, 'init' | 'clear'>;
}

/** Starts together what keeps the tabs fed while a user is signed in. */
export class AppMainBottomTabsService {
  constructor(private given: Partial<SignedInServices> = {}) {}

  loadAllServices(): void {
    const services = this.services;
    start(() => services.conferenceService.updateList());
    start(() => services.communicationsService.init());
    start(() => services.notificationService.init());
    start(() => services.taskService.init());
    start(() => services.linkingService.init());
    start(() => services.metaCommunicationsService.init());
  }

  clear(): void {
    const { linkingService, communicationsService, metaCommunicationsService } = this.services;
    linkingService.clear();
    communicationsService.clear();
    metaCommunicationsService.clear();
  }

  /** Asked for when used: the singleton is made before start-up has handed the services over. */
  private get services(): SignedInServices {
    return { linkingService: deeplinkingService, ...tabServices(), ...this.given };
  }
}

/** Each service tells of its own failures; none may keep the others from starting. */
async function start(run: () => unknown) {
  try {
    await run();
  } catch {}
}

export const appMainBottomTabsService = new AppMainBottomTabsService();
