import { type CameraOptions, type CameraPhoto, camera } from '@/platform/camera';
import { PermissionsService } from '@/services/device';
import type { TFile } from '../TFile';

interface CameraFailure {
  errorMessage?: string;
  errorCode?: string;
}

interface Run {
  /** Override single settings below. */
  options?: Partial<CameraOptions>;
  onNewAssets?: (files: TFile[]) => void;
  onCancel?: () => void;
  onFallback?: (failure: CameraFailure) => void;
}

const settings: CameraOptions = {
  mediaType: 'photo',
  cameraType: 'back',
  presentationStyle: 'fullScreen',
  quality: 0.5,
};

const lost: CameraFailure = { errorMessage: 'Неизвестная ошибка', errorCode: 'others' };

function toFile({ uri, type, fileName, fileSize }: CameraPhoto): TFile | undefined {
  if (!uri || !type) return undefined;
  const extension = type.slice(type.lastIndexOf('/') + 1);
  return { path: uri, type, size: fileSize, originalName: fileName, extension };
}

export class MediaService {
  /** Resolves after the camera has closed and the callbacks have run. Without access none is called. */
  static async toTakePhoto({ options, onNewAssets, onCancel, onFallback }: Run): Promise<void> {
    if (!(await PermissionsService.hasCameraPermission())) return;
    let photos: CameraPhoto[] | null;
    try {
      photos = await camera.take({ ...settings, ...options });
    } catch (failure) {
      const { message, code } = failure as { message?: string; code?: string };
      onFallback?.({ errorMessage: message, errorCode: code });
      return;
    }
    if (!photos?.length) {
      onCancel?.();
      return;
    }
    const files = photos.map(toFile).filter((file) => file !== undefined);
    if (files.length < photos.length) onFallback?.(lost);
    else onNewAssets?.(files);
  }
}
