import { tellUpdateFailure } from '@/eav/cards/source';
import type { EAVInitApplicationData } from '@/eav/model';
import type { Entity } from '@/eav/requests';
import { NavigationService } from '@/services/navigation';
import { type ActionSheetSection, toDefaultLoaderModalize } from '@/services/sheets';
import { ColorTheme } from '@/theme';
import type { BidRecord } from './BidModel';
import { toBidRejectModalize } from './openers';

const LOADER = 'bidRejectLoader';

/** The entry of a card's menu. */
export const rejectSection = (isRejected: boolean): ActionSheetSection => ({
  key: '0',
  data: [
    isRejected
      ? { key: 'reject', title: 'Вернуть из срыва', iconName: 'Return' }
      : {
          key: 'reject',
          title: 'Отправить в срыв',
          iconName: 'CloseRound',
          iconProps: { Stroke: ColorTheme.Red_600P },
        },
  ],
});

interface Reply {
  data: BidRecord;
}

interface Reject {
  initData: EAVInitApplicationData;
  moveToReject: (entity: Entity) => Promise<Reply>;
  /** Given the record as the platform has changed it. */
  onNewRecord: (record: BidRecord) => void;
}

/** Asks for the reason first. */
export const reject = ({ initData, moveToReject, onNewRecord }: Reject) =>
  toBidRejectModalize({
    initData,
    onReasonEntity: async (entity) => onNewRecord((await moveToReject(entity)).data),
  });

export async function returnFromReject(
  removeFromReject: () => Promise<Reply>,
  onNewRecord: Reject['onNewRecord'],
) {
  await toDefaultLoaderModalize({ componentIdToClose: LOADER });
  try {
    onNewRecord((await removeFromReject()).data);
  } catch (failure) {
    // The card stays as it was.
    tellUpdateFailure(failure);
  } finally {
    await NavigationService.dismissOverlay(LOADER);
  }
}
