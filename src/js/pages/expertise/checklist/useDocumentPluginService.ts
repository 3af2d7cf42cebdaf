import { useCallback, useState } from 'react';
import { readEach } from '@/services/answers';
import { api_endpoint, tellFailure, useAuthorizationNetworkService } from '@/services/network';
import { asId } from '@/utils/numbers';
import type { DocumentEntry } from './documents';

const readEntry = ({ id, title }: DocumentEntry): DocumentEntry => ({ id: asId(id), title });

/** The documents that a checklist can hold, for the screen that calls it. */
export function useDocumentPluginService() {
  const { download, loading, hasError } = useAuthorizationNetworkService();
  const [documentList, setDocumentList] = useState<{ list: DocumentEntry[] }>();
  const fetchDocumentList = useCallback(() => {
    download<{ data?: { list?: DocumentEntry[] } } | null>({
      url: `${api_endpoint}/plugin/plugin-documents/deal/list`,
    }).then(
      (reply) => setDocumentList({ list: readEach('A document', reply?.data?.list, readEntry) }),
      (failure) => tellFailure(failure),
    );
  }, [download]);
  return { loading, hasError, documentList, fetchDocumentList };
}
