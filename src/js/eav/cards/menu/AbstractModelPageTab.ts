import { action, makeObservable, observable } from 'mobx';
import { NavigationService, type ScreenName } from '@/services/navigation';
import { asFetchError, tellFailure } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import { CardMenuItemModel, type MenuItem } from './CardMenuItemModel';

export interface ModelPageTab extends MenuItem {
  /** The section's screen, which gets the section itself as `model`. */
  Component: ScreenName;
}

/** A section of a card, which has a screen of its own. */
export class AbstractModelPageTab extends CardMenuItemModel {
  readonly Component: ScreenName;
  loading = false;
  didLooked = false;
  /** How the section's last request ended. */
  answer: 'came' | 'failed' | undefined = undefined;

  constructor({ Component, ...item }: ModelPageTab) {
    super(item);
    this.Component = Component;
    makeObservable<this, 'setAnswer'>(this, {
      loading: observable,
      didLooked: observable,
      answer: observable,
      setAnswer: action,
    });
  }

  override toTabPage(componentId: string) {
    // Typed as a plain text: only the subclass knows which screen takes this section.
    const name: string = this.Component;
    void NavigationService.push(componentId, { name, passProps: { model: this } });
  }

  firstInit(): void {}

  reload(): void {}

  /** Takes over what the user changes elsewhere in the app, until the returned function is called. */
  watch(): () => void {
    return () => {};
  }

  setIsMainPage(_isMainPage: boolean): void {}

  /** Loads the section's list. Never rejects: the user is notified, unless the network layer has done so. */
  protected async ask(load: () => Promise<unknown>, failureText?: string): Promise<void> {
    try {
      await load();
      this.setAnswer('came');
    } catch (failure) {
      // Superseded by a newer request.
      if (asFetchError(failure).aborted) return;
      this.setAnswer('failed');
      if (failureText) void localNotifyService.showError(failureText);
      else tellFailure(failure);
    }
  }

  private setAnswer(answer: 'came' | 'failed') {
    this.answer = answer;
  }
}
