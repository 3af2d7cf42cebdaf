import { useCallback } from 'react';
import { type DocumentGroup, documents } from '@/platform/documents';
import { WordedError } from '@/utils/WordedError';
import type { TFile } from '../TFile';

const pictures: readonly DocumentGroup[] = ['images'];

/** Lets the person pick documents of the given groups. */
export function useFilePicker(types = pictures) {
  const getFiles = useCallback(async (): Promise<TFile[]> => {
    const picked = await documents.pick(types);
    return picked.map(({ uri, name, size, type }) => {
      if (!type) throw new WordedError(`Недопустимый формат файла ${name} null`);
      return { path: uri, type, size, originalName: name };
    });
  }, [types]);
  return { getFiles };
}
