import { action, makeObservable, observable } from 'mobx';

/** The bottom tab on whose stack cards from notifications, links and mentions open. */
export class NavigationStateStore {
  currentMainBottomTabComponentId?: string = undefined;

  constructor() {
    makeObservable(this, {
      currentMainBottomTabComponentId: observable,
      setMainBottomTabCurrentComponentId: action,
      init: action,
      clear: action,
    });
    this.init();
  }

  setMainBottomTabCurrentComponentId(id: string) {
    this.currentMainBottomTabComponentId = id;
  }

  init() {
    this.currentMainBottomTabComponentId = 'DESKTOP';
  }

  clear() {
    this.currentMainBottomTabComponentId = undefined;
  }
}

export const navigationStateStore = new NavigationStateStore();
export const useNavigationStateStore = () => navigationStateStore;
