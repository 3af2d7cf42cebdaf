import { WordedError } from '@/utils/WordedError';
import type { Gallery } from './types';

/** A browser gives no access to a photo library; browser tests set one here. */
export const gallery: Gallery = {
  getPhotos: globalThis.photoLibrary,
  async toJpeg(path) {
    const image = Object.assign(new Image(), { src: path });
    await image.decode().catch(() => {
      throw new WordedError('Браузер не умеет открывать фото HEIC. Выберите фото в формате JPEG или PNG');
    });
    const canvas = document.createElement('canvas');
    canvas.width = image.naturalWidth;
    canvas.height = image.naturalHeight;
    canvas.getContext('2d')!.drawImage(image, 0, 0);
    const file = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.9));
    if (!file) throw new WordedError('Не удалось преобразовать фото');
    return { path: URL.createObjectURL(file), size: file.size };
  },
};
