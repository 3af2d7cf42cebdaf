import { action, makeObservable, observable } from 'mobx';

interface Place {
  x: number;
  width: number;
}

/** The position of the line under a strip's tabs. The tabs set it, and the indicator draws it. */
export class Underline {
  place: Place | undefined = undefined;

  constructor() {
    makeObservable(this, { place: observable.ref, moveTo: action });
  }

  /** Ignores a tab that is not laid out yet. */
  moveTo(place: Place) {
    if (place.width > 0) this.place = place;
  }
}
