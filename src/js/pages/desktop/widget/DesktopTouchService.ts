import { action, makeObservable, observable } from 'mobx';
import { createContext } from 'react';

/** Lets a chart keep the desktop from scrolling while a finger moves across it. */
export class DesktopTouchService {
  hasActivatedTouchElements = false;

  constructor() {
    makeObservable(this, {
      hasActivatedTouchElements: observable,
      setHasActivatedTouchElements: action.bound,
    });
  }

  setHasActivatedTouchElements(isActivated: boolean) {
    this.hasActivatedTouchElements = isActivated;
  }
}

/** Outside the desktop this service has no effect. */
export const DesktopToucheServiceContext = createContext(new DesktopTouchService());
