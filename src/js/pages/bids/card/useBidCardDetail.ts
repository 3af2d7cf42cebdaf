import { useMemo } from 'react';
import {
  type BidModel,
  type BidRecord,
  reject,
  rejectSection,
  returnFromReject,
  type useBidApiService,
} from '@/configs/bid';
import type { EAVInitApplicationData } from '@/eav/model';
import type { CardActions } from '@/eav/records';

interface Inputs {
  model: BidModel | undefined;
  initData: EAVInitApplicationData | undefined;
  apiService: Pick<ReturnType<typeof useBidApiService>, 'moveToReject' | 'removeFromReject'>;
  onNewCardInitData: (record: BidRecord) => void;
}

/** The entries that only the menu of a bid's card has. */
export function useBidCardDetail({ model, initData, apiService, onNewCardInitData: onNewRecord }: Inputs) {
  const { moveToReject, removeFromReject } = apiService;
  const actions = useMemo((): CardActions | undefined => {
    if (!initData || model?.model_rights?.view !== 1) return undefined;
    const { isRejected } = model;
    return {
      sections: [rejectSection(isRejected)],
      onKeySelected: (key) => {
        if (key !== 'reject') return;
        if (isRejected) void returnFromReject(removeFromReject, onNewRecord);
        else void reject({ initData, moveToReject, onNewRecord });
      },
    };
  }, [model, initData, moveToReject, removeFromReject, onNewRecord]);
  return { actions };
}
