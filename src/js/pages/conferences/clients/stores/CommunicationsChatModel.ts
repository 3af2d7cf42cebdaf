import { action, makeObservable, observable } from 'mobx';
import { AbstractFieldRelationFormController } from '@/eav/forms';
import {
  chosenId,
  EavModel,
  type EavRecord,
  fieldText,
  formatEavField,
  mainValue,
  type RelationValue,
  type ValueItems,
} from '@/eav/model';
import { EavModelSearchNetworkLayer } from '@/eav/requests';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { dayjs, type LaravelDateRecord, MomentFormats } from '@/utils/dates';
import {
  COMMUNICATIONS_APP_ALIAS,
  type DialogMessageRecord,
  ECommunicationsResultActionKeys,
  ECommunicationsType,
  ECommunicationsFields as FIELDS,
} from './constants';

type Picture = ValueItems['image'];

/** The picture of the record that the client asks about, if its badge has a field for pictures. */
function pictureOf({ value, relationship_badge }: RelationValue): Picture | undefined {
  const field = relationship_badge.fields.find(({ external_id }) => external_id === 'images');
  const pictures = field ? [mainValue<'image'>(field), (value as { images?: Picture[] }).images?.[0]] : [];
  return pictures.find((picture) => picture?.link);
}

const shortDate = (value: LaravelDateRecord) =>
  formatEavField({
    inputData: { type: 'date', values: [{ value }] },
    timezone: mainUserInfoStore.timezone,
    beautiful_minimum_date: true,
  });

export class CommunicationsModel extends EavModel {}

/** A conversation that a client has begun on one of the agency's sites. */
export class CommunicationsChatModel extends CommunicationsModel {
  static readonly LAST_DATE_MOMENT_FORMAT = MomentFormats.TIME;

  clientFio: string | undefined;
  /** The record that the client asks about. */
  goal_value: RelationValue | undefined;
  objectInfo = '';
  addressText: string | undefined;
  image: Picture | undefined;
  lastMessage = 'Нет последнего сообщения';
  lastMessageDateStr: string | undefined = undefined;
  unreadMessageCount = 0;
  /** The time of the last message when the record was loaded. */
  private readAt: string | undefined;
  dialog_closed = false;
  result_action: string | undefined;
  result_card_controller: AbstractFieldRelationFormController | undefined;

  constructor(record: EavRecord) {
    super(record);
    this.initInfo();
    this.initResultInfo();
    makeObservable(this, {
      lastMessage: observable,
      lastMessageDateStr: observable,
      unreadMessageCount: observable,
      setLastMessage: action,
      setLastMessageDateStr: action,
      setUnreadMessageCount: action,
    });
  }

  /** False for a call: calls are records of the same application. */
  get hasDialog() {
    const type = chosenId(this.getField('type')) ?? ECommunicationsType.web_consulting;
    return type === ECommunicationsType.web_consulting || !!mainValue(this.getField(FIELDS.dialog_closed));
  }

  /** Whether the record already contained this message when it was loaded. */
  holds({ text, date }: DialogMessageRecord) {
    return (
      text === this.lastMessage || Boolean(date && this.readAt && dayjs(date.date).isBefore(this.readAt))
    );
  }

  setLastMessage(text: string) {
    this.lastMessage = text;
  }

  setLastMessageDateStr(text: string | undefined) {
    this.lastMessageDateStr = text;
  }

  setLastMessageDate(date: LaravelDateRecord) {
    this.setLastMessageDateStr(shortDate(date) || undefined);
  }

  setLastMessageDateStrNow() {
    this.setLastMessageDateStr(dayjs().format(CommunicationsChatModel.LAST_DATE_MOMENT_FORMAT));
  }

  setUnreadMessageCount(count: number) {
    this.unreadMessageCount = count;
  }

  private textOf(external_id: string) {
    return fieldText(this, external_id) || undefined;
  }

  private initInfo() {
    const goal = mainValue<'relation'>(this.getField('goal'));
    this.goal_value = goal;
    this.objectInfo = goal?.value.short_info_param_text ?? '';
    this.addressText = goal?.value.full_address_text ?? undefined;
    this.image = goal && pictureOf(goal);
    this.clientFio = this.textOf('fio');
    this.lastMessage = this.textOf(FIELDS.last_dialog_message) ?? this.lastMessage;
    const date = mainValue<'date'>(this.getField(FIELDS.last_dialog_message_at))?.value;
    this.readAt = date?.date;
    if (date) this.setLastMessageDate(date);
    this.unreadMessageCount = Number.parseInt(this.textOf(FIELDS.unread_message_count) ?? '', 10) || 0;
    this.dialog_closed = mainValue<'boolean'>(this.getField(FIELDS.dialog_closed))?.value === true;
  }

  private initResultInfo() {
    const field = this.getField(FIELDS.result_action);
    if (field?.type !== 'category' || !mainValue(field)) return;
    if (chosenId(field) === ECommunicationsResultActionKeys.NO_CREATED_DOCUMENT) return;
    this.result_action = 'По данному обращению создана завка';
    const card = mainValue<'relation'>(this.getField(FIELDS.result_card));
    if (!card) return;
    this.result_card_controller = new AbstractFieldRelationFormController({
      ...AbstractFieldRelationFormController.getRandomConstructorProps({ key: 'result_card_controller' }),
      storeProps: { selectedItems: [card] },
    });
  }
}

/** Loads one chat with its own network object, since pushes for several chats may come together. */
export async function fetchChat(id: number | string) {
  const { data } = await new EavModelSearchNetworkLayer().searchModelById(COMMUNICATIONS_APP_ALIAS, id);
  return new CommunicationsChatModel(data);
}
