import { action, makeObservable, observable } from 'mobx';
import { readEach } from '@/services/answers';
import { ShareService } from '@/services/device';
import { CurrentEnvironment } from '@/services/environment';
import { LaravelDate, type LaravelDateRecord } from '@/utils/dates';
import { numberToPrettyStringFixed, SPECIAL_SYMBOLS } from '@/utils/numbers';
import type { EAVFieldsWithValues } from './EAVFieldsWithValues';
import type { EAVInitApplicationData } from './EAVInitApplicationData';
import { EavTemplate } from './EavTemplate';
import { readRelationValue } from './read';
import { Status } from './Status';
import type { ApplicationReference, EavRecord, RelationValue } from './types';

const dateOf = (date: LaravelDateRecord | null | undefined) => (date ? new LaravelDate(date) : null);

const { ruble, square_symbol } = SPECIAL_SYMBOLS;

/** A group of related records, as a card's relations section receives it. */
export interface RelationGroup {
  id: number;
  title: string;
  application: ApplicationReference;
  values: RelationValue[];
}

/** One record of any application: the base of list cells, cards and widgets. */
export class EavModel extends EavTemplate {
  readonly item_id: number | undefined;
  url: string | null | undefined;
  readonly model_rights: EavRecord['model_rights'];
  readonly price: unknown;
  short_info_param_text: string | null | undefined;
  readonly created_by: EavRecord['created_by'];
  status: Status;
  readonly created_at: LaravelDate | null;
  readonly updated_at: LaravelDate | null;
  readonly hasStatus: boolean;

  constructor(record: EavRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    this.item_id = record.item_id;
    this.url = record.url;
    this.model_rights = record.model_rights;
    this.price = record.price;
    this.short_info_param_text = record.short_info_param_text;
    this.created_by = record.created_by;
    this.status = new Status(record.status);
    this.created_at = dateOf(record.created_at);
    this.updated_at = dateOf(record.updated_at);
    this.hasStatus = Boolean(initData?.statuses.length || record.status?.alias);
    makeObservable(this, { status: observable.ref, setStatus: action });
  }

  static eavModelToEavRelationshipValue({ model }: { model: EavModel }): RelationValue {
    const { id, title, application, created_at, updated_at, status, fields } = model;
    return {
      relationship_badge: { fields },
      value: {
        id,
        title,
        app: application,
        link: `/${application.alias}/${id}`,
        created_at,
        updated_at,
        status,
      },
    };
  }

  static relationGroupToIEavModel({ id, title, application, values }: RelationGroup): EavRecord {
    const [first] = readEach('A related record', values, readRelationValue);
    const status = first?.value.status;
    return {
      id,
      item_id: id,
      title,
      alias: application.alias,
      application,
      fields: first?.relationship_badge.fields ?? [],
      created_at: first?.value.created_at,
      updated_at: first?.value.updated_at,
      status,
      statuses: status ? [status] : [],
      created_by: null,
      model_rights: null,
      rights: null,
    };
  }

  static makeUrlWithAliasAndId({ id, alias }: { id: number | string; alias: string }) {
    return `${CurrentEnvironment.baseWebUrl}/${alias}/${id}`;
  }

  static getUrlToModelInWeb({ model }: { model: Pick<EavModel, 'url' | 'id' | 'application'> }) {
    return model.url || EavModel.makeUrlWithAliasAndId({ id: model.id, alias: model.application.alias });
  }

  get editable() {
    return this.model_rights?.edit === 1;
  }

  get subtitle(): string {
    return `№ ${this.id}`;
  }

  getCardTitle(): string {
    return this.application.title;
  }

  getField(external_id: string): EAVFieldsWithValues | undefined {
    return this.mapFields.get(external_id);
  }

  getFields(external_ids: readonly string[]): Map<string, EAVFieldsWithValues> {
    const wanted = new Set(external_ids);
    return new Map([...this.mapFields].filter(([external_id]) => wanted.has(external_id)));
  }

  getUnitPrice(): string | undefined {
    const number = (external_id: string) => this.getField(external_id)?.getMainValue<'decimal'>()?.value;
    const metre = number(this.application.alias === 'object-realty' ? 'price_quad_meter' : 'price_per_sqm');
    if (Number(metre)) return numberToPrettyStringFixed(metre, 3, '', ',', ` ${ruble}/м${square_symbol}`);
    const are = number('price_per_are');
    if (Number(are)) return numberToPrettyStringFixed(are, 3, '', ',', ` ${ruble}/cот.`);
    return undefined;
  }

  getValueToCreation(): RelationValue {
    return EavModel.eavModelToEavRelationshipValue({ model: this });
  }

  async onExport(): Promise<void> {
    await this.share(EavModel.getUrlToModelInWeb({ model: this }));
  }

  setStatus(status: Status) {
    this.status = status;
  }

  /** The system reports a dismissed share sheet as a failure; here it is none. */
  protected async share(url: string) {
    await ShareService.shareLink({ url, title: this.title }).catch(() => undefined);
  }
}
