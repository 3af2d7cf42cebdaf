import { action, makeObservable, observable, runInAction } from 'mobx';
import { ACCESS_DENIED, type Gallery, gallery, type LibraryPhoto, type PhotoPage } from '@/platform/gallery';
import { PermissionsService, SettingsLinkingService } from '@/services/device';
import { DialogService } from '@/services/dialogs';

export interface CameraRollOptions {
  cameraRollProps: {
    /** The number of photos in each page after the first. */
    first?: number;
  };
  firstLoadCount?: number;
}

const DEFAULT_COUNT = 10;

const showAccessDialog = () =>
  DialogService.showDialog({
    label: 'Отсутствуют фотографии или доступ к ним',
    description: 'Разрешите доступ к галерее: это делается в настройках устройства.',
    isDestructive: true,
    discardText: 'Отказаться',
    actionText: 'Открыть настройки',
    onAccept: () => void SettingsLinkingService.openAppSetting().catch(() => {}),
  });

/** The photos of the phone, read page by page. */
export class CameraRoll {
  photos: LibraryPhoto[] = [];
  loading = false;
  lastPageError = false;
  private lastPage: Omit<PhotoPage, 'photos'> | undefined = undefined;
  private hasRead = false;
  private hasToldOfEmpty = false;

  constructor(
    private options: CameraRollOptions,
    private getPhotos = gallery.getPhotos,
  ) {
    makeObservable(this, {
      photos: observable.ref,
      loading: observable,
      lastPageError: observable,
      nextPage: action.bound,
      clear: action.bound,
    });
  }

  async nextPage() {
    if (!this.getPhotos || this.loading || this.lastPage?.hasNextPage === false) return;
    this.loading = true;
    try {
      if (await PermissionsService.hasCameraRollPermission()) await this.read(this.getPhotos);
    } finally {
      runInAction(() => {
        this.loading = false;
      });
    }
  }

  clear() {
    this.lastPage = undefined;
    this.photos = [];
    this.lastPageError = false;
    this.hasRead = false;
  }

  private async read(getPhotos: NonNullable<Gallery['getPhotos']>) {
    const { cameraRollProps, firstLoadCount } = this.options;
    const first = (this.hasRead ? cameraRollProps.first : firstLoadCount) ?? DEFAULT_COUNT;
    try {
      const { photos, ...page } = await getPhotos({ first, after: this.lastPage?.endCursor });
      if (!photos.length && !this.hasToldOfEmpty) {
        this.hasToldOfEmpty = true;
        showAccessDialog();
      }
      runInAction(() => {
        this.lastPage = page;
        this.photos = [...this.photos, ...photos];
        this.lastPageError = false;
      });
    } catch (failure) {
      runInAction(() => {
        this.lastPageError = true;
      });
      if ((failure as { code?: string })?.code === ACCESS_DENIED) showAccessDialog();
    }
    this.hasRead = true;
  }
}
