import { ColorfulTagModel } from '@/components/colorfulTag';
import { Status, type StatusRecord } from '@/eav/model';

interface StatusTag<S> {
  currentStatus: S;
  /** All statuses of the application, in its order. */
  statuses?: readonly S[];
}

/** The tag of a record's status, with all statuses for the timeline. */
export class StatusColorfulTagModel extends ColorfulTagModel {
  readonly currentStatus: Status;
  readonly statuses: readonly Status[] | undefined;
  readonly hasStatuses: boolean;

  constructor({ currentStatus, statuses }: StatusTag<Status>) {
    super({
      text: currentStatus.title || 'Без статуса',
      backgroundColor: currentStatus.bg_color ?? undefined,
      textColor: currentStatus.color ?? undefined,
    });
    this.currentStatus = currentStatus;
    this.statuses = statuses;
    this.hasStatuses = Boolean(statuses?.length);
  }

  static fromInterfaces({ currentStatus, statuses }: StatusTag<StatusRecord | null | undefined>) {
    return new StatusColorfulTagModel({
      currentStatus: new Status(currentStatus),
      statuses: statuses?.map((status) => new Status(status)),
    });
  }
}
