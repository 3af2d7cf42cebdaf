import { action, computed, makeObservable, observable } from 'mobx';
import type { EditedImage } from '@/components/media';

/** One photo in the editor. */
export class PhotoModel {
  readonly uri: string;
  readonly mime: string;
  /** Identifies the photo, since the same picture may occur twice. */
  readonly uid: string;
  /** How far the photo is turned to the right, in degrees; any multiple of 90. */
  rotate: number;
  /** Whether the photo is excluded from adverts. */
  notAdvertise: boolean;

  constructor({ uri, mime, uid, rotate = 0, notAdvertise = false }: EditedImage & { uid: string }) {
    this.uri = uri;
    this.mime = mime;
    this.uid = uid;
    this.rotate = rotate;
    this.notAdvertise = notAdvertise;
    makeObservable(this, {
      rotate: observable,
      notAdvertise: observable,
      showIconName: computed,
      setRotate: action,
      rotateLeft: action,
      rotateRight: action,
      setAdvertise: action,
      toggleAdvertise: action,
    });
  }

  get showIconName() {
    return this.notAdvertise ? 'Hidden' : 'Shown';
  }

  setRotate(rotate: number) {
    this.rotate = rotate;
  }

  /** Clockwise: the photo's lower edge goes to the left. */
  rotateLeft() {
    this.rotate += 90;
  }

  /** Turns the photo anticlockwise, despite the name. */
  rotateRight() {
    this.rotate -= 90;
  }

  setAdvertise(notAdvertise: boolean) {
    this.notAdvertise = notAdvertise;
  }

  toggleAdvertise() {
    this.notAdvertise = !this.notAdvertise;
  }
}
