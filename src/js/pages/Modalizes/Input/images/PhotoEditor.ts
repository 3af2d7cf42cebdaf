import { action, computed, makeObservable, observable } from 'mobx';
import type { EditedImage } from '@/components/media';
import { PhotoModel } from './PhotoModel';

let made = 0;

/** The edited photos in their order, and the selected one, to which the buttons apply. */
export class PhotoEditor {
  photos: PhotoModel[];
  selectedUid: string | undefined;
  private readonly opened: string;

  constructor(images: readonly EditedImage[], initialIndex = 0) {
    this.photos = images.map((image) => new PhotoModel({ ...image, uid: `${image.uri}${++made}` }));
    const start = Math.max(0, Math.min(initialIndex, images.length - 1));
    this.selectedUid = this.photos[start]?.uid;
    this.opened = this.written;
    makeObservable(this, {
      photos: observable.ref,
      selectedUid: observable,
      index: computed,
      selected: computed,
      select: action.bound,
      setPhotos: action.bound,
      deleteSelected: action.bound,
    });
  }

  get index(): number {
    return this.photos.findIndex(({ uid }) => uid === this.selectedUid);
  }

  get selected(): PhotoModel | undefined {
    return this.photos[this.index];
  }

  get didChange(): boolean {
    return this.written !== this.opened;
  }

  select(photo: PhotoModel) {
    this.selectedUid = photo.uid;
  }

  setPhotos(photos: readonly PhotoModel[]) {
    this.photos = [...photos];
  }

  /** Deletes the selected photo, and selects the one before it. */
  deleteSelected() {
    const { index, selected } = this;
    this.photos = this.photos.filter((photo) => photo !== selected);
    this.selectedUid = this.photos[Math.max(0, index - 1)]?.uid;
  }

  private get written(): string {
    return JSON.stringify(this.getResult());
  }

  getResult(): Required<EditedImage>[] {
    return this.photos.map(({ uri, mime, notAdvertise, rotate }) => ({ uri, mime, notAdvertise, rotate }));
  }
}
