import { tellUpdateFailure } from '@/eav/cards/source';
import type { EAVInitApplicationData } from '@/eav/model';
import type { Entity } from '@/eav/requests';
import { NavigationService } from '@/services/navigation';
import { type ActionSheetSection, toDefaultLoaderModalize } from '@/services/sheets';
import { localNotifyService } from '@/services/toasts';
import { ColorTheme } from '@/theme';
import type { BidRecord } from './BidModel';
import { toBidRejectModalize } from './openers';

const LOADER = 'bidRejectLoader';

/** The menu entry that rejects the bid or withdraws the rejection. */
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
  data?: BidRecord;
}

/** The change was made, even if the answer does not contain the record. */
function take(reply: Reply | null, onNewRecord: Reject['onNewRecord']) {
  if (reply?.data) onNewRecord(reply.data);
  else void localNotifyService.showSuccess('Заявка изменена, обновите карточку');
}

interface Reject {
  initData: EAVInitApplicationData;
  moveToReject: (entity: Entity) => Promise<Reply | null>;
  /** Called with the changed record from the platform's answer. */
  onNewRecord: (record: BidRecord) => void;
}

/** Asks the user for the reason, and rejects the bid. */
export const reject = ({ initData, moveToReject, onNewRecord }: Reject) =>
  toBidRejectModalize({
    initData,
    onReasonEntity: async (entity) => take(await moveToReject(entity), onNewRecord),
  });

export async function returnFromReject(
  removeFromReject: () => Promise<Reply | null>,
  onNewRecord: Reject['onNewRecord'],
) {
  // The request does not wait for the loader: until that covers the screen, the user can go back to the list.
  toDefaultLoaderModalize({ componentIdToClose: LOADER }).catch(() => {});
  try {
    take(await removeFromReject(), onNewRecord);
  } catch (failure) {
    // The card does not change.
    tellUpdateFailure(failure);
  } finally {
    await NavigationService.dismissOverlay(LOADER);
  }
}
