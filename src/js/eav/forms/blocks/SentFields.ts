import { runInAction } from 'mobx';
import type { AbstractFilterFormController } from '../controllers/AbstractFilterFormController';
import { allMembers } from './changes';

interface SentField {
  field: AbstractFilterFormController;
  /** A copy of the field that holds what was sent. */
  copy: AbstractFilterFormController;
  entity: string;
}

/** A snapshot of what a save sends, kept while the user goes on typing. */
export class SentFields {
  private readonly fields: SentField[];

  constructor(
    fields: Iterable<AbstractFilterFormController>,
    private readonly mainUserId: number,
    /** How many photos each field lacked at the press. One that fails later was not left out by the user. */
    private readonly leftOut: ReadonlyMap<AbstractFilterFormController, number>,
  ) {
    this.fields = allMembers(fields)
      .filter((field) => !field.fieldOptions.excludeInCreate && field.checkDidChange())
      .map((field) => ({ field, copy: field.getClone(), entity: this.describe(field) }));
  }

  /** Makes the sent values the baseline for change detection and for discarding. */
  readonly becomeStored = () =>
    runInAction(() => {
      for (const { field, copy, entity } of this.fields) {
        // Photos that were added meanwhile are no part of the entity until they are uploaded.
        const leftOut = Math.min(copy.leftOut, this.leftOut.get(field) ?? 0);
        const hasNewPhotos = field.isAwaited || field.leftOut > leftOut;
        if (!hasNewPhotos && this.describe(field) === entity) {
          field.applyChangesToInit();
          // The last contact's result is sent once, with the date of the next. The field does not keep it.
          if (field.checkDidChange()) field.toInitData();
        } else {
          field.takeSnapshotOf(copy);
        }
      }
    });

  private describe(field: AbstractFilterFormController) {
    return JSON.stringify(field.getEntityForCreate(this.mainUserId, true)) ?? '';
  }
}
