import { action, makeObservable, observable } from 'mobx';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import type { AbstractFilterFormController } from '../controllers/AbstractFilterFormController';
import { entityList, type FieldEntities } from '../entity';

interface EditedForm {
  readonly mapFields: ReadonlyMap<string, AbstractFilterFormController>;
  checkDidChange(): Promise<boolean>;
}

/** The unsaved changes of a page that edits a record. Its fields report here. */
export class FormChanges {
  /** Whether there is something to save. Enables the save button. */
  didChange = false;
  /** What the fields have reported since the last save, by external id. */
  changesBody: Record<string, unknown> = {};

  constructor(
    private readonly store: EditedForm,
    private readonly getMainUserId = () => mainUserInfoStore.user?.id ?? -1,
  ) {
    makeObservable(this, {
      didChange: observable,
      changesBody: observable.ref,
      setDidChange: action,
      clear: action.bound,
      record: action,
    });
  }

  setDidChange(didChange: boolean) {
    this.didChange = didChange;
  }

  clear() {
    this.didChange = false;
    this.changesBody = {};
  }

  readonly onUpdate = ({ external_id }: { external_id: string }): Promise<void> => {
    const field = this.store.mapFields.get(external_id);
    return this.onEntityUpdate(field?.getEntityForCreate(this.getMainUserId(), true));
  };

  /** Records a change. It may come without an entity, for example from an emptied field. */
  readonly onEntityUpdate = async (entities?: FieldEntities): Promise<void> => {
    const didChange = await this.store.checkDidChange();
    this.setDidChange(didChange);
    if (didChange) this.record(entities);
  };

  record(entities: FieldEntities) {
    const changes = entityList(entities).map(({ type, value }) => [type, value]);
    this.changesBody = { ...this.changesBody, ...Object.fromEntries(changes) };
  }
}
