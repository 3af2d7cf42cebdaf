import { action, makeObservable, observable } from 'mobx';
import { type AdLinkRecord, BidAdLinksPluginModel } from '@/configs/object-realty';
import { AbstractFilterFormController, type FieldViewName, ownField, registerFieldViews } from '@/eav/forms';
import type { EAVFieldsWithValues } from '@/eav/model';
import { tellFailure } from '@/services/network';
import { ObjectRealtyAddBannerComponent } from './ObjectRealtyAddBannerComponent';

// Registered here, since only this card needs the view: it is loaded with the card's script.
registerFieldViews({ ObjectRealtyAddBannerComponent });

declare module '@/eav/forms/fieldViews' {
  interface FieldViews {
    ObjectRealtyAddBannerComponent: true;
  }
}

interface Props {
  key: string;
  /** The field with the bid, by which the platform stores an object's adverts. */
  field?: EAVFieldsWithValues;
  component?: FieldViewName;
}

/** The adverts of an object. They are loaded once. */
export class AbstractCustomObjectRealtyAddInfoBanner extends AbstractFilterFormController<undefined> {
  readonly bidId: number | undefined;
  readonly networkManager = new BidAdLinksPluginModel();
  adds: AdLinkRecord[] = [];
  /** An empty list means "waiting for placement" only if the state is "ready". */
  state: 'loading' | 'ready' | 'failed' = 'ready';

  constructor({ key, field, component = 'ObjectRealtyAddBannerComponent' }: Props) {
    super(ownField(key, ''));
    this.Component = component;
    makeObservable<this, 'show'>(this, { adds: observable.ref, state: observable, show: action });
    this.bidId = field?.getMainValue<'relation'>()?.value.id;
    void this.fetchAdds(this.bidId);
  }

  async fetchAdds(cardId: number | undefined): Promise<void> {
    if (cardId === undefined) return;
    this.show('loading');
    try {
      const { data } = await this.networkManager.fetchBidAddLinks({ cardId });
      this.show('ready', data);
    } catch (failure) {
      tellFailure(failure);
      this.show('failed');
    }
  }

  private show(state: this['state'], adds: AdLinkRecord[] = []) {
    this.state = state;
    this.adds = adds;
  }
}
