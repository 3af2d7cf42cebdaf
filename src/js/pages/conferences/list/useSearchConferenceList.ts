import { useCallback, useEffect, useState } from 'react';
import type { TopBarSearchProps } from '@/base/topBar';
import { readEach } from '@/services/answers';
import { NetworkService } from '@/services/network';
import { VerticalLayoutAnimationNext } from '@/utils/layoutAnimation';
import { type ConferenceRecord, conferencesUrl, type MyConference, myConference } from '../stores';
import { useTypedSearch } from '../useTypedSearch';

/** Finds conferences, and people without a dialog. */
function useConferenceFilteredList() {
  const [network] = useState(() => new NetworkService());
  const [conferences, setConferences] = useState<readonly MyConference[]>([]);
  const fetchConferenceList = useCallback(
    async (text: string) => {
      const { data } = await network.fetch<{ data: ConferenceRecord[] }>({
        url: `${conferencesUrl}/`,
        params: { text },
      });
      return readEach('A found conference', data, myConference);
    },
    [network],
  );
  return { conferences, setConferences, fetchConferenceList };
}

/** The search field in the tab's header, and its results. */
export function useSearchConferenceList() {
  const [showBack, setShowBack] = useState(false);
  const { conferences, setConferences, fetchConferenceList } = useConferenceFilteredList();
  const { textInputProps, debouncedValue, loading, hasFailed } = useTypedSearch(
    fetchConferenceList,
    setConferences,
  );
  useEffect(() => {
    if (!debouncedValue) setConferences([]);
  }, [debouncedValue, setConferences]);

  const startSearch = () => {
    VerticalLayoutAnimationNext();
    setShowBack(true);
  };
  const stopSearch = () => {
    VerticalLayoutAnimationNext();
    setShowBack(false);
    textInputProps.onChangeText('');
  };
  const searchProps: TopBarSearchProps = {
    searchable: showBack,
    textInputProps: { ...textInputProps, TextInputProps: { 'aria-label': 'Поиск' } },
    onBackPressed: stopSearch,
    onBlur: stopSearch,
  };
  return {
    showBack,
    startSearch,
    stopSearch,
    loading,
    hasFailed,
    searchableConferences: conferences,
    searchProps,
  };
}
