import type { EavRecord } from '@/eav/model';
import { api_endpoint, getItemDataUrl, NetworkService } from '@/services/network';

type Id = number | string;

export interface CardReply {
  data: EavRecord;
  info?: {
    favorite?: { active: boolean } | null;
    /** The id of the user's own like, if there is one. */
    likes?: { id_like_my_self?: number | null } | null;
  } | null;
  subscribers?: { subscribed: boolean; count: number } | null;
}

export interface Liker {
  user: { id: number; fio: string; position?: { id: number; title: string } | null };
}

/** Reads one record. */
export class EavCardDataNetworkLayer extends NetworkService {
  fetchModel({ alias, id }: { alias: string; id: Id }): Promise<CardReply> {
    return this.fetch<CardReply>({ url: getItemDataUrl({ application: alias, id }) });
  }
}

/** Loads one record for code that only looks it up. */
export class EavModelSearchNetworkLayer extends NetworkService {
  searchModelById(alias: string, id: Id): Promise<CardReply> {
    return this.fetch<CardReply>({ url: getItemDataUrl({ application: alias, id }) });
  }
}

const urlOf = (list: 'subscriptions' | 'favorites' | 'likes', alias: string, id: Id) =>
  `${api_endpoint}/${list}/${encodeURIComponent(alias)}/${encodeURIComponent(id)}`;

/** Follows a record, under the record's own alias. */
export class EavModelSubscriptionsNl extends NetworkService {
  subscribe({ alias, modelId }: { alias: string; modelId: Id }): Promise<unknown> {
    return this.fetch({ url: urlOf('subscriptions', alias, modelId), method: 'PUT' });
  }

  unSubscribe({ alias, modelId }: { alias: string; modelId: Id }): Promise<unknown> {
    return this.fetch({ url: urlOf('subscriptions', alias, modelId), method: 'DELETE' });
  }
}

/** Stars a record. */
export class EavModelFavoriteNetworkLayer extends NetworkService {
  addInFavorite(alias: string, id: Id): Promise<unknown> {
    return this.fetch({ url: urlOf('favorites', alias, id), method: 'PUT' });
  }

  removeFromFavorite(alias: string, id: Id): Promise<unknown> {
    return this.fetch({ url: urlOf('favorites', alias, id), method: 'DELETE' });
  }
}

export class EavModelLikesNetworkLayer extends NetworkService {
  like(alias: string, id: Id): Promise<{ data: { id: number } }> {
    return this.fetch<{ data: { id: number } }>({ url: urlOf('likes', alias, id), method: 'PUT' });
  }

  unlike(alias: string, id: Id): Promise<unknown> {
    return this.fetch({ url: urlOf('likes', alias, id), method: 'DELETE' });
  }

  /** The first ten people who like the record. */
  getListLikeUsers(alias: string, id: Id): Promise<{ data: Liker[] }> {
    return this.fetch<{ data: Liker[] }>({
      url: urlOf('likes', alias, id),
      params: { offset: 0, limit: 10 },
    });
  }
}
