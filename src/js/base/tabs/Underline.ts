import { action, makeObservable, observable } from 'mobx';

interface Place {
  x: number;
  width: number;
}

/** Where the line of a strip stands: the tabs move it, the indicator draws it. */
export class Underline {
  place: Place | undefined = undefined;

  constructor() {
    makeObservable(this, { place: observable.ref, moveTo: action });
  }

  /** A tab that is not laid out yet has no place to give. */
  moveTo(place: Place) {
    if (place.width > 0) this.place = place;
  }
}
