import { action, computed, makeObservable, observable } from 'mobx';
import { type EAVFieldsWithValues, EavModel, Status } from '@/eav/model';
import { getPhoneFromRelationItem } from '@/eav/relations';
import { clipboard } from '@/platform/clipboard';
import { AnalyticsService } from '@/services/analytics';
import { PhoneService } from '@/services/device';
import { toActionSheetModalize } from '@/services/sheets';
import { localNotifyService } from '@/services/toasts';
import { ColorTheme } from '@/theme';
import { withoutCountry } from '@/utils/address';
import { formatRoubles } from '@/utils/moneyFormatter';
import type { BidObjectRealty, BidRecord } from './BidModel';
import { clientFullName } from './badgeFields';
import { BID_ALIAS } from './constants';
import { type BidQuickAction, quickActionEvents, quickActionSections } from './quickActions';

function makeStatusByField(field: EAVFieldsWithValues | undefined): Status | undefined {
  const need = field?.getMainValue<'json'>() as
    | { alias?: string; value?: { title?: string; alias?: string } }
    | undefined;
  if (!need) return undefined;
  return new Status({
    id: null,
    alias: need.alias ?? need.value?.alias,
    title: need.value?.title ?? null,
    bg_color: ColorTheme.BLACK_0_04,
    color: ColorTheme.BLACK,
  });
}

/** A bid as a row of a list: its client, what it is about, and the ways to contact the client. */
export class BidEavHeaderModel extends EavModel {
  bidObjectRealty: BidObjectRealty | undefined = undefined;
  readonly usedFields: ReadonlyMap<string, EAVFieldsWithValues>;

  /** The argument may be a record or another model of the same bid. */
  constructor(bid: BidRecord) {
    super(bid);
    this.bidObjectRealty = bid.object_realty ?? undefined;
    this.usedFields = this.getFields(['need', 'client']);
    makeObservable(this, {
      bidObjectRealty: observable.ref,
      statusFields: computed,
      showActionsModal: action.bound,
      onKeySelected: action.bound,
      callAction: action.bound,
      copyPhoneAction: action.bound,
    });
  }

  get phone(): string | undefined {
    return getPhoneFromRelationItem(this.client) || undefined;
  }

  get clientTitle(): string {
    return clientFullName(this.client);
  }

  get hasObject(): boolean {
    return this.bidObjectRealty !== undefined;
  }

  get objectAddress(): string | undefined {
    const address = this.bidObjectRealty?.full_address_text ?? undefined;
    return address && withoutCountry(address);
  }

  get objectPrice(): string {
    const price = this.bidObjectRealty?.price as number | string | undefined;
    return Number(price) ? `, ${formatRoubles(price!)}` : '';
  }

  get objectShortInfoParamText(): string | undefined {
    const text = this.bidObjectRealty?.short_info_param_text;
    return text ? text + this.objectPrice : undefined;
  }

  /** The bid's own status, and what the client needs. */
  get statusFields(): Status[] {
    const need = makeStatusByField(this.usedFields.get('need'));
    return need ? [this.status, need] : [this.status];
  }

  showActionsModal(onAddResult: () => void, excluded?: readonly BidQuickAction[]) {
    void toActionSheetModalize<BidQuickAction>({
      sections: quickActionSections(excluded),
      onKeySelected: (key) => this.onKeySelected(key, onAddResult),
    });
  }

  onKeySelected(key: BidQuickAction, onAddResult: () => void) {
    AnalyticsService.logActionEvent({
      action: quickActionEvents[key],
      route_alias: BID_ALIAS,
      relation_alias: key === 'ADD_RESULT' ? undefined : 'client',
    });
    const run: Record<BidQuickAction, () => void> = {
      CALL: this.callAction,
      COPY_PHONE: this.copyPhoneAction,
      ADD_RESULT: onAddResult,
      WHATSUP: () => PhoneService.openWhatsapp(this.phone),
      VIBER: () => PhoneService.openViber(this.phone),
      TELEGRAM: () => PhoneService.openTelegram(this.phone),
    };
    run[key]();
  }

  callAction() {
    void PhoneService.callPhone(this.phone);
  }

  copyPhoneAction() {
    const { phone } = this;
    if (!phone) return void localNotifyService.showWarning('Нет телефона');
    clipboard.write(phone).then(
      () => localNotifyService.showSuccess(`Номер ${phone} скопирован`),
      () => localNotifyService.showWarning('Не удалось скопировать текст'),
    );
  }

  private get client() {
    return this.usedFields.get('client')?.getMainValue<'relation'>();
  }
}
