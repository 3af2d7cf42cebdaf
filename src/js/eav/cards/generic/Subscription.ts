import { action, makeObservable, observable } from 'mobx';
import { tellUpdateFailure } from '@/eav/cards/source';
import { type CardReply, EavModelSubscriptionsNl } from '@/eav/requests';
import { Latest } from '@/utils/Latest';
import { takeTurns } from '@/utils/takeTurns';

type Followers = NonNullable<CardReply['subscribers']>;

/** A record's subscribers. A press is shown optimistically; the requests are sent one after the other. */
export class Subscription {
  /** Absent until the record is loaded. */
  followers: Followers | undefined = undefined;
  private confirmed: Followers | undefined = undefined;
  private readonly latestPress = new Latest();
  private readonly inTurn = takeTurns();

  constructor(private readonly modelSubscriptionNl = new EavModelSubscriptionsNl()) {
    makeObservable(this, { followers: observable.ref, set: action, show: action });
  }

  /** Sets the state confirmed by the platform. */
  set(followers: Followers) {
    this.confirmed = followers;
    this.followers = followers;
  }

  show(followers: Followers | undefined) {
    this.followers = followers;
  }

  async toggle(record: { alias: string; modelId: number }): Promise<void> {
    if (!this.followers) return;
    const { subscribed, count } = this.followers;
    const next = { subscribed: !subscribed, count: subscribed ? count - 1 : count + 1 };
    const isCurrent = this.latestPress.begin();
    const network = this.modelSubscriptionNl;
    this.show(next);
    try {
      await this.inTurn(() => (subscribed ? network.unSubscribe(record) : network.subscribe(record)));
      this.confirmed = next;
    } catch (failure) {
      tellUpdateFailure(failure);
      if (isCurrent()) this.show(this.confirmed);
    }
  }
}
