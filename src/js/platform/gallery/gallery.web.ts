import { WordedError } from '@/utils/WordedError';
import { SAMPLE_COUNT, samplePhoto } from './samplePhotos';
import type { Gallery, LibraryPhoto } from './types';

const drawn = new Map<number, Promise<LibraryPhoto>>();

/** One address for each photo of the page's life: who picks it twice picks the same. */
function photo(index: number) {
  const kept = drawn.get(index) ?? samplePhoto(index);
  drawn.set(index, kept);
  return kept;
}

/** A browser has no photo library of its own; some samples stand for one. Real photos come by the file picker. */
export const gallery: Gallery = {
  async getPhotos({ first, after = '0' }) {
    const start = Number(after);
    const end = Math.min(start + first, SAMPLE_COUNT);
    const photos = Array.from({ length: end - start }, (_, index) => photo(start + index));
    return { photos: await Promise.all(photos), hasNextPage: end < SAMPLE_COUNT, endCursor: String(end) };
  },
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
