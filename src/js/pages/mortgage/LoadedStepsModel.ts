import { action, makeObservable, observable } from 'mobx';
import { AbstractFullScreenModel } from '@/eav/creation/frame';
import type { BlocksOfFieldsStore } from '@/eav/forms';
import { askBeforeLeaving } from '@/services/dialogs';
import { NavigationService } from '@/services/navigation';
import { tellFailure } from '@/services/network';

/** Steps in their own modal. They are created from data that is loaded when it opens. */
export abstract class LoadedStepsModel extends AbstractFullScreenModel {
  isFirstInit = true;
  protected isClosed = false;
  /** Settles when the question whether to leave the steps is answered: a result must not open above it. */
  protected answer: Promise<void> = Promise.resolve();

  constructor(private readonly componentId: string) {
    super();
    makeObservable<this, 'endLoading'>(this, { isFirstInit: observable, endLoading: action });
  }

  protected abstract loadSteps(): Promise<BlocksOfFieldsStore>;

  override get initDataLoading() {
    return this.isFirstInit;
  }

  override get hasErrorInitData() {
    return !this.isFirstInit && !this.store;
  }

  async init() {
    await this.loadSteps().then((store) => this.setStore(store), tellFailure);
    this.endLoading();
  }

  override closeWithAlert() {
    this.answer = askBeforeLeaving(() => {
      this.isClosed = true;
      void NavigationService.dismissModal(this.componentId);
    });
  }

  private endLoading() {
    this.isFirstInit = false;
  }
}
