import { useEffect, useState } from 'react';
import { type TFile, useFilesUpload } from '@/components/media';
import { localNotifyService } from '@/services/toasts';
import type { FileList } from './EavDocsNetworkLayer';
import { EavModelDocsStore } from './EavModelDocsStore';

/** Files of a screen that has no section of a card. */
export function useDocsStore(list?: FileList): EavModelDocsStore {
  const [store] = useState(() => new EavModelDocsStore());
  useEffect(() => {
    if (list) store.setData(list);
  }, [list, store]);
  return store;
}

/** Sends files one after another: together they would abort each other. */
export function useUploadFile(options: Parameters<typeof useFilesUpload>[0]) {
  const { uploadFile } = useFilesUpload(options);
  const [loading, setLoading] = useState(false);
  const requestUploading = async (files: readonly TFile[]) => {
    setLoading(true);
    let hasFailed = false;
    for (const file of files) {
      await uploadFile(file).catch(() => {
        hasFailed = true;
      });
    }
    if (hasFailed) void localNotifyService.showError('Не удалось отправить файлы');
    setLoading(false);
  };
  return { requestUploading, loading };
}
