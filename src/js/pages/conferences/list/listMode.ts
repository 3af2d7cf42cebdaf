import { action, makeObservable, observable } from 'mobx';
import { useCallback } from 'react';
import { useComponentId } from '@/services/navigation';
import { toConference } from '@/services/signedIn';
import type { MyConference } from '../stores';

/** Whether what was found lies over the list. The header's search field opens and closes apart from it. */
export class CorporativeConfListModeModel {
  searchable = false;

  constructor() {
    makeObservable(this, { searchable: observable, startSearch: action.bound, stopSearch: action.bound });
  }

  startSearch() {
    this.searchable = true;
  }

  stopSearch() {
    this.searchable = false;
  }
}

/** Opens a conference over the tab, to which one comes back with the search ended. */
export function useOpenConference(mode: CorporativeConfListModeModel) {
  const componentId = useComponentId();
  return useCallback(
    (conference: MyConference) => {
      if (!componentId) return;
      mode.stopSearch();
      void toConference({ componentId, passProps: { conference } });
    },
    [componentId, mode],
  );
}
