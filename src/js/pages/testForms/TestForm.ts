import { action, makeObservable, observable } from 'mobx';
import { creationOptions } from '@/configs/creationOptions';
import {
  BlockForFormsStore,
  BlocksOfFieldsStore,
  cardConvertToSectionsFormController,
  type FieldErrors,
  FormChanges,
  type FormListRef,
} from '@/eav/forms';
import { EavInitService, type InitData } from '@/eav/model';
import { EavCardDataNetworkLayer, EavModelEditNetworkLayer } from '@/eav/requests';
import { asFetchError } from '@/services/network';
import { localNotifyService } from '@/services/toasts';

const config = { ...creationOptions, fields: [] };

/** All fields of one record, edited and saved together. */
export class TestForm {
  store: BlocksOfFieldsStore | undefined = undefined;
  changes: FormChanges | undefined = undefined;
  failed = false;
  saving = false;

  constructor(
    readonly alias: string,
    readonly recordId: number,
    private readonly list: FormListRef,
    private readonly reading = new EavCardDataNetworkLayer(),
  ) {
    makeObservable(this, {
      store: observable.ref,
      changes: observable.ref,
      failed: observable,
      saving: observable,
      show: action,
      setFailed: action,
      setSaving: action,
      cancel: action.bound,
    });
  }

  readonly load = async () => {
    this.setFailed(false);
    try {
      const initData = new EavInitService(this.alias).fetchEavInit();
      const { data } = await this.reading.fetchModel({ alias: this.alias, id: this.recordId });
      this.show(await initData, data);
    } catch {
      this.setFailed(true);
    }
  };

  show(
    initData: InitData,
    cardInitData: Parameters<typeof cardConvertToSectionsFormController>[0]['cardInitData'],
  ) {
    const { main_controllers } = cardConvertToSectionsFormController({ cardInitData, initData, config });
    const blocks = main_controllers.map((forms, index) => ({
      key: String(index),
      // What the platform fills in by itself is no one's to edit.
      blocks: new BlockForFormsStore(forms.filter((form) => !form.originalConfig?.is_system_attribute)),
    }));
    this.store = new BlocksOfFieldsStore({ blocks, ref: this.list, initApplication: initData });
    this.changes = new FormChanges(this.store);
  }

  setFailed(failed: boolean) {
    this.failed = failed;
  }

  setSaving(saving: boolean) {
    this.saving = saving;
  }

  cancel() {
    this.store?.toInitData();
    this.store?.clearError();
    this.changes?.clear();
  }

  readonly save = async () => {
    const { store, changes } = this;
    if (!store || !changes || this.saving) return;
    this.setSaving(true);
    try {
      const entity = await changes.getBody();
      if (this.isReady(store)) await this.send(store, changes, entity);
    } finally {
      this.setSaving(false);
    }
  };

  private isReady(store: BlocksOfFieldsStore): boolean {
    if (!store.checkRequiredSelected()) localNotifyService.showError('Заполните поля');
    else if (!store.checkCouldUpdate())
      localNotifyService.showWarning('Дождитесь, когда все поля будут готовы');
    else return true;
    return false;
  }

  private async send(store: BlocksOfFieldsStore, changes: FormChanges, entity: Record<string, unknown>) {
    const layer = new EavModelEditNetworkLayer({ alias: this.alias, cardId: String(this.recordId) });
    try {
      await layer.updateCard({ entity, withAlert: !store.leftOut });
      if (store.leftOut) localNotifyService.showError(store.leftOut);
      store.clearError();
      store.applyChangesToInit();
      changes.clear();
    } catch (failure) {
      // Any other failure has been told by the request itself.
      const errors = asFetchError(failure).attribute_json?.errors;
      if (errors) this.showErrors(store, errors as FieldErrors);
    }
  }

  private showErrors(store: BlocksOfFieldsStore, errors: FieldErrors) {
    const left = store.setErrors(errors);
    localNotifyService.showError(left ? Object.values(left).flat().join(' ') : 'Исправьте подсвеченные поля');
  }
}
