import { action, makeObservable, observable } from 'mobx';
import { EAVInitApplicationData, EavInitService, type EavRecord } from '@/eav/model';
import { type CardPage, EavModelFactory, type EavModelForCardDetail } from '@/eav/records';
import {
  EavCardDataNetworkLayer,
  EavModelEditNetworkLayer,
  EavModelFavoriteNetworkLayer,
  EavModelLikesNetworkLayer,
  EavModelSubscriptionsNl,
} from '@/eav/requests';
import { CurrentEnvironment } from '@/services/environment';

/** One record as the platform knows it, with what its card model can do. */
export class ShownRecord implements CardPage {
  initData: EAVInitApplicationData | undefined = undefined;
  model: EavModelForCardDetail | undefined = undefined;
  likeId: number | undefined = undefined;
  starred = false;
  followed = false;
  private reading = new EavCardDataNetworkLayer();
  private favorites = new EavModelFavoriteNetworkLayer();
  private likes = new EavModelLikesNetworkLayer();
  private subscriptions = new EavModelSubscriptionsNl();

  constructor(
    readonly alias: string,
    readonly id: number,
  ) {
    makeObservable(this, {
      model: observable.ref,
      likeId: observable,
      starred: observable,
      followed: observable,
      onNewCard: action,
      show: action,
    });
  }

  async load() {
    const initData = new EavInitService(this.alias).fetchEavInit();
    const card = await this.reading.fetchModel({ alias: this.alias, id: this.id });
    this.initData = new EAVInitApplicationData(await initData);
    this.onNewCard({ model: card.data });
    this.show({
      likeId: card.info?.likes?.id_like_my_self ?? undefined,
      starred: card.info?.favorite?.active ?? false,
      followed: card.subscribers?.subscribed ?? false,
    });
  }

  onNewCard({ model }: { model: EavRecord }) {
    this.model = EavModelFactory.getCardEavModel({
      model,
      initData: this.initData,
      current_environment: CurrentEnvironment,
    });
    this.model.initActions({ cardModel: this });
  }

  show(state: Partial<Pick<ShownRecord, 'likeId' | 'starred' | 'followed'>>) {
    Object.assign(this, state);
  }

  async star() {
    const { alias, id, starred } = this;
    await (starred ? this.favorites.removeFromFavorite(alias, id) : this.favorites.addInFavorite(alias, id));
    this.show({ starred: !starred });
  }

  async like() {
    const { alias, id, likeId } = this;
    if (likeId === undefined) this.show({ likeId: (await this.likes.like(alias, id)).data.id });
    else {
      await this.likes.unlike(alias, id);
      this.show({ likeId: undefined });
    }
  }

  async follow() {
    const { alias, id: modelId, followed } = this;
    await this.subscriptions[followed ? 'unSubscribe' : 'subscribe']({ alias, modelId });
    this.show({ followed: !followed });
  }

  async write(external_id: string, value: string) {
    const layer = new EavModelEditNetworkLayer({ alias: this.alias, cardId: String(this.id) });
    const { data } = await layer.updateCard({ entity: { [external_id]: value }, withAlert: true });
    this.onNewCard({ model: data });
  }
}
