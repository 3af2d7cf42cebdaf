import { action, makeObservable, observable } from 'mobx';
import { Keyboard } from 'react-native';
import { type AbstractSwiper, ReanimatedNonScrollSwiperModel } from '@/components/pager';
import type { BlockForFormsStore, BlocksOfFieldsStore } from '@/eav/forms';

/** A form in steps, with a title above it, and a back button and a main button below. */
export class AbstractFullScreenModel<Store extends BlocksOfFieldsStore = BlocksOfFieldsStore> {
  store: Store | undefined = undefined;
  creating = false;
  swiperModel: AbstractSwiper = new ReanimatedNonScrollSwiperModel();

  constructor() {
    makeObservable(this, {
      store: observable.ref,
      creating: observable,
      setStore: action,
      setCreating: action,
    });
  }

  get initDataLoading(): boolean {
    return false;
  }

  get hasErrorInitData(): boolean {
    return false;
  }

  get loading(): boolean {
    return this.creating || Boolean(this.store?.isFetchingData);
  }

  /** False while new input could no longer be sent. */
  get takesInput(): boolean {
    return !this.creating;
  }

  get currentStep(): BlockForFormsStore | undefined {
    return this.store?.currentBlocks[this.swiperModel.currentPage]?.blocks;
  }

  get title(): string {
    return this.initDataLoading ? 'Загрузка' : (this.currentStep?.forms[0]?.title ?? '...');
  }

  get leftButtonText(): string {
    return this.swiperModel.isStart ? 'Отмена' : 'Назад';
  }

  get rightButtonText(): string {
    return this.swiperModel.isEnd ? 'Создать' : 'Далее';
  }

  get rightButtonState(): 'disabled' | undefined {
    return this.currentStep?.isRequiredFieldsSelected ? undefined : 'disabled';
  }

  /** Sets the store, whose steps are the pages of the pager. */
  setStore(store: Store) {
    this.store = store;
    store.applyChangesToInit();
    this.swiperModel.setDataLength(store.currentBlocks.length);
  }

  setCreating(creating: boolean) {
    this.creating = creating;
  }

  /** Asks whether to leave, and closes. */
  closeWithAlert() {}

  /** Sends the values of all steps. */
  create(): void | Promise<void> {}

  onPrevButtonPressed() {
    if (this.swiperModel.isStart) this.closeWithAlert();
    else this.swiperModel.prevPage();
  }

  onNextButtonPressed() {
    if (this.swiperModel.isEnd) {
      void this.create();
    } else {
      Keyboard.dismiss();
      // While the user fills in the next steps, failed uploads are tried again.
      for (const field of this.currentStep?.forms ?? []) void field.sendLeftOut();
      this.swiperModel.nextPage();
    }
  }

  /** Shows the first step that contains one of these fields. */
  toFirstStepWith(externalIds: readonly string[]) {
    const page = this.store?.currentBlocks.findIndex(({ blocks }) =>
      blocks.forms
        .flatMap((form) => form.getExternalIdAndFieldArray())
        .some(([external_id]) => externalIds.includes(external_id)),
    );
    if (page !== undefined && page >= 0) this.swiperModel.setCurrentPage(page);
  }
}
