/*
 * Prepares an object of realty for display and shares it. The constructor turns the record's
 * fields into ready texts, with a placeholder where a value is missing, and the order of its lines
 * matters because later ones use earlier results. Sharing starts in onExport, which looks up the
 * adverts of the object's bid behind a loader. What it finds stays on the model, so later exports
 * skip the request. If the agency's own site has an advert, the user chooses between it and the
 * record's page; otherwise the page is shared at once.
 */
import {
  AbstractFieldAddressFormController,
  type IResultLocationByGeocode,
  ObservableImage,
} from '@/eav/forms';
import { type EAVFieldsWithValues, type EavRecord, formatEavField } from '@/eav/model';
import { EavModelForCardDetail } from '@/eav/records';
import { asRecord, readEach } from '@/services/answers';
import { tellFailure } from '@/services/network';
import { toActionSheetModalize, toDefaultLoaderModalizeWithCloseCallback } from '@/services/sheets';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { withoutCountry } from '@/utils/address';
import type { LaravelDateRecord } from '@/utils/dates';
import { numberToPrettyStringFixed, SPECIAL_SYMBOLS } from '@/utils/numbers';
import { BidAdLink, BidAdLinksPluginModel } from './adLinks';
import { EObjectRealtyExportKeys, EObjectRealtyStatuses } from './constants';

export interface PriceChange {
  date: LaravelDateRecord | string;
  old: number | string | null;
  current: number | string | null;
}

export interface ObjectRealtyRecord extends EavRecord {
  price_changes?: PriceChange[];
  reverse_searches_count?: number;
}

const { draft, moderation, active } = EObjectRealtyStatuses;
const NOT_FILLED = '—';
/** The action sheet must have closed before the system's sheet opens. */
const SHEET_CLOSES = 400;

/** A flat, a house, a piece of land that the agency sells or lets. */
export class ObjectRealtyModel extends EavModelForCardDetail {
  readonly timezone: string;
  readonly visibleTitle: string;
  readonly mainPrice: string;
  /** The price per square metre or, for land, per hundred of them. */
  readonly additionalPrice: string;
  readonly address: string;
  /**
   * The sign of the price's currency, which the commission borrows because its own field is a bare
   * number.
   */
  readonly currency: string | undefined;
  readonly commission: string;
  readonly commission_percent: string;
  readonly commission_partner: string;
  readonly commission_partner_per: string;
  readonly priceChanges: PriceChange[];
  readonly reverse_searches_count: number;
  readonly images: ObservableImage[];
  readonly imageFields: EAVFieldsWithValues[];
  readonly addressValues: IResultLocationByGeocode[] | undefined;
  readonly isDraftOrModeration: boolean;
  /** The bid to which the object belongs. */
  readonly bidField: EAVFieldsWithValues | undefined;
  /**
   * One for each model, like the results below, so what is learnt about one object's adverts isn't
   * shared with another.
   */
  readonly bidAdLinksPluginModel = new BidAdLinksPluginModel();
  adLinks: BidAdLink[] = [];
  /** The object's advert on the agency's own site. */
  externalAdLink: string | undefined = undefined;
  /** Undefined until the adverts are loaded. */
  hasExternalAdLink: boolean | undefined = undefined;

  constructor(record: ObjectRealtyRecord) {
    super(record);
    // Must come before the first call of text(), which formats with this zone.
    this.timezone = mainUserInfoStore.timezone;
    this.priceChanges = readEach("A change of an object's price", record.price_changes, asRecord);
    this.reverse_searches_count = record.reverse_searches_count ?? 0;
    this.address = this.findAddress();
    const price = this.text('price');
    this.visibleTitle = price ?? 'Объект';
    this.mainPrice = price ?? 'Без цены';
    this.additionalPrice = this.findAdditionalPrice();
    // Must be set before findCommission, which reads it for the suffix.
    this.currency = this.getField('price')?.getMainValue<'money'>()?.currency?.sign;
    this.commission = this.findCommission();
    this.commission_percent = this.percent('commission_percent');
    this.commission_partner = this.text('commission_partner') ?? NOT_FILLED;
    this.commission_partner_per = this.percent('commission_partner_per');
    const addresses = this.getField('address')?.getValues<'address'>() ?? [];
    // Each value keeps its coordinates, but its text is replaced by the address worked out above,
    // with the flat and without the country. Values are copied, not changed, since they belong to
    // the field. With no addresses the result is undefined, not an empty list.
    this.addressValues = addresses.length
      ? addresses.map((value) =>
          AbstractFieldAddressFormController.convertAddressValueToIResultLocationByGeocode({
            value: { ...value, location: { ...value.location, full_address_text: this.address } },
          }),
        )
      : undefined;
    // Photos first, then plans; a field that the record lacks is left out.
    this.imageFields = ['images', 'planning']
      .map((name) => this.getField(name))
      .filter((field) => field !== undefined);
    this.images = (this.getField('images')?.getValues<'image'>() ?? []).map((value) =>
      ObservableImage.fromServerValue({ value }),
    );
    this.bidField = this.getField('bid');
    this.isDraftOrModeration = [draft, moderation].includes(this.status.id ?? 0);
  }

  /** Shares the record's page with a colleague, or the advert (if there is one) with a client. */
  override async onExport() {
    // Three reasons to share the page at once: the object isn't active, an earlier search found no
    // advert, or there is no bid to search by. The comparison with false matters, as undefined
    // means that nobody has searched yet.
    if (this.status.id !== active || this.hasExternalAdLink === false || !this.bidField) {
      return super.onExport();
    }
    // Found by an earlier export, so neither a loader nor a request is needed.
    if (this.externalAdLink) return this.toChooseExportVariants({ externalAdLink: this.externalAdLink });

    // A loader that fails to open is no reason to fail the export: the page is shared instead.
    const loader = await toDefaultLoaderModalizeWithCloseCallback().catch(() => undefined);
    if (!loader) return super.onExport();
    try {
      const bidId = this.bidField.getMainValue<'relation'>()?.value?.id;
      // Without an id the search is skipped and hasExternalAdLink stays undefined, so the page is
      // shared now and the next export comes this way again.
      if (bidId !== undefined) await this.findAdvert(bidId);
    } catch (failure) {
      // The next export tries again.
      tellFailure(failure);
      // Nothing is shared after a failure, but the finally block still runs and closes the loader.
      return;
    } finally {
      // Awaited so that the loader is gone before the choice or the system's sheet appears.
      await loader.close();
    }
    if (this.externalAdLink) await this.toChooseExportVariants({ externalAdLink: this.externalAdLink });
    else await super.onExport();
  }

  async toChooseExportVariants({ externalAdLink }: { externalAdLink: string }) {
    const { internal, external } = EObjectRealtyExportKeys;
    await toActionSheetModalize<EObjectRealtyExportKeys>({
      sections: [
        {
          key: '0',
          data: [
            { key: internal, title: 'Отправить коллеге' },
            { key: external, title: 'Отправить клиенту' },
          ],
        },
      ],
      onKeySelected: (key) => {
        // The arrow functions keep this and super, so the delayed call still reaches the parent's
        // onExport, which shares the page.
        setTimeout(
          () => void (key === external ? this.share(externalAdLink) : super.onExport()),
          SHEET_CLOSES,
        );
      },
    });
  }

  /**
   * The fields are set only after the answer has come, so a failed request leaves
   * hasExternalAdLink undefined and the search open.
   */
  private async findAdvert(bidId: number) {
    const { data } = await this.bidAdLinksPluginModel.fetchBidAddLinks({ cardId: bidId });
    this.adLinks = data.map((record) => new BidAdLink(record));
    // Of several adverts on the agency's site the last one is taken. One without a url counts as
    // none.
    this.externalAdLink = this.adLinks.findLast(({ isZemlarSite }) => isZemlarSite)?.url;
    this.hasExternalAdLink = this.externalAdLink !== undefined;
  }

  private text(external_id: string, pipeValue?: (text: string) => string): string | undefined {
    const field = this.getField(external_id);
    // Empty text becomes undefined, which lets the callers put their own placeholder with ??.
    return formatEavField({ inputData: { field }, timezone: this.timezone, pipeValue }) || undefined;
  }

  private percent(external_id: string) {
    const text = this.text(external_id);
    // A value of 3 gives '3 %'; the sign is never added to the dash.
    return text ? `${text} %` : NOT_FILLED;
  }

  /**
   * 'Россия, Москва, улица Мира, 5' with flat 12 becomes 'Москва, улица Мира, 5, кв. 12'. A flat
   * number without an address is not shown.
   */
  private findAddress() {
    const address = this.text('address', withoutCountry);
    if (!address) return 'Без адреса';
    const flat = this.text('number_flat');
    return flat ? `${address}, кв. ${flat}` : address;
  }

  /**
   * The presence of a field decides, not its value: an empty price_hundred gives its own
   * placeholder and doesn't fall back to the price per square metre. A price of 150000 roubles per
   * metre reads '150 000 ₽/м²'.
   */
  private findAdditionalPrice() {
    if (this.getField('price_hundred')) {
      return this.text('price_hundred', (text) => `${text} за сот.`) ?? 'Без цены за сотку';
    }
    if (!this.getField('price_quad_meter')) return '...';
    const { square_symbol } = SPECIAL_SYMBOLS;
    return this.text('price_quad_meter', (text) => `${text}/м${square_symbol}`) ?? 'Без цены за площадь';
  }

  private findCommission() {
    // With '₽' the suffix is ' ₽', so 150000 reads '150 000 ₽'; an object whose price has no
    // currency shows the bare number.
    const suffix = this.currency ? ` ${this.currency}` : '';
    return numberToPrettyStringFixed(this.text('commission'), 2, NOT_FILLED, ',', suffix);
  }
}
