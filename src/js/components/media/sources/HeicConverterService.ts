import { gallery } from '@/platform/gallery';
import type { TFile } from '../TFile';

const isHeic = ({ type, extension = '' }: TFile) => /hei[cf]/i.test(type + extension);

export class HeicConverterService {
  /** The same files, with HEIC pictures converted to JPEG. Rejects with a message for the user. */
  static async convertAllHeic(files: readonly TFile[]): Promise<TFile[]> {
    const converted: TFile[] = [];
    // One after another: a picture takes a lot of memory while it is converted.
    for (const file of files) {
      const jpeg = isHeic(file) && (await gallery.toJpeg?.(file.path));
      const originalName = file.originalName?.replace(/\.hei[cf]$/i, '.jpeg');
      converted.push(jpeg ? { ...jpeg, type: 'image/jpeg', extension: 'jpeg', originalName } : file);
    }
    return converted;
  }
}
