import { useCallback } from 'react';
import type { DocumentGroup } from '@/platform/documents';
import { getFiles } from './pickFiles';

/** Lets the user pick documents of the given groups. */
export const useFilePicker = (types?: readonly DocumentGroup[]) => ({
  getFiles: useCallback(() => getFiles(types), [types]),
});
