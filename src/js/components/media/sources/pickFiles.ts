import { type DocumentGroup, documents } from '@/platform/documents';
import { localNotifyService } from '@/services/toasts';
import { WordedError } from '@/utils/WordedError';
import { arrivingFiles } from '../arrivingFiles';
import type { TFile } from '../TFile';
import { HeicConverterService } from './HeicConverterService';

const pictures: readonly DocumentGroup[] = ['images'];

export async function getFiles(types = pictures, multiple?: boolean): Promise<TFile[]> {
  const picked = await documents.pick(types, multiple);
  return picked.map(({ uri, name, size, type }) => {
    if (!type) throw new WordedError(`Недопустимый формат файла ${name} null`);
    return { path: uri, type, size, originalName: name };
  });
}

type Give = (files: TFile[]) => void;

/** Converts picked files for `give`. Reports failures itself: the caller may have closed by then. */
export async function handOver(files: readonly TFile[], give: Give) {
  try {
    await arrivingFiles.take(HeicConverterService.convertAllHeic(files), give);
  } catch (failure) {
    void localNotifyService.showError((failure as Error).message ?? 'Неизвестная ошибка');
  }
}

/** Opens the system's own picker. `give` gets what was picked, if anything. */
export async function pickFiles(types: readonly DocumentGroup[] | undefined, give: Give, multiple?: boolean) {
  try {
    const files = await getFiles(types, multiple);
    if (files.length > 0) await handOver(files, give);
  } catch {
    void localNotifyService.showError('Не удалось выбрать файл или формат не поддверживается');
  }
}
