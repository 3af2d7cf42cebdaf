/*
 * Extends the card's record with a flag for the two moderation outcomes that call for a banner.
 * The flag is worked out once, in the constructor, and doesn't follow later changes of the status.
 */
import type { EAVInitApplicationData, EavRecord } from '@/eav/model';
import { EavModelForCardDetail } from '@/eav/records';

export const moderationAlias = 'moderation';

export enum EModerationStatuses {
  MODERATION_NEW = 900,
  MODERATION_TEMP_PASSED = 901,
  MODERATION_PASSED = 902,
  MODERATION_CANCELED = 903,
}

const { MODERATION_TEMP_PASSED, MODERATION_CANCELED } = EModerationStatuses;

export class ModerationModel extends EavModelForCardDetail {
  /** Whether the moderator wants the object to be changed. */
  readonly isTempPassedOrCancelled: boolean;

  constructor(record: EavRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    // A record without a status id counts as -1, which is none of the statuses, so the flag is
    // false.
    this.isTempPassedOrCancelled = [MODERATION_TEMP_PASSED, MODERATION_CANCELED].includes(
      this.status.id ?? -1,
    );
  }
}
