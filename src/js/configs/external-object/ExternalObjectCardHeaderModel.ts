/*
 * Turns the fields of an external object into the values that its card header draws. The
 * constructor reads and formats everything once, so the header model is a snapshot and a changed
 * record needs a new one. Missing fields stay undefined or become empty lists, which leaves the
 * choice of what to hide to the component.
 */
import type { IconName } from '@/base/icons';
import { AbstractEavModelHeader, type CardParts } from '@/eav/cards/headers';
import { type EAVFieldsWithValues, formatEavField } from '@/eav/model';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import type { ExternalObjectModel } from './ExternalObjectModel';

/** The listing sites that have an icon, each with what is found in its addresses. */
const sources: readonly { icon: IconName; pattern: RegExp }[] = [{ icon: 'Cian', pattern: /\bcian\./ }];

/**
 * The last matching entry wins, so a more specific pattern belongs after a general one. An unknown
 * site or a missing address gives undefined.
 */
export const getSourceIcon = (url: string | undefined): IconName | undefined =>
  url ? sources.findLast(({ pattern }) => pattern.test(url))?.icon : undefined;

/** The data of an object from its listing, and the person who offers it. */
export class ExternalObjectCardHeaderModel extends AbstractEavModelHeader {
  readonly imagesFields: readonly EAVFieldsWithValues[];
  readonly price: string | undefined;
  readonly pricePerUnit: string | undefined;
  readonly address: string | undefined;
  readonly urlProps: { url?: string; url_icon?: IconName; url_id?: string };
  readonly lastUpdate: string | undefined;
  readonly agentProps: { title?: string; subTitle?: string; phones_arr: string[] };

  constructor(parts: CardParts) {
    super(parts);
    // The cast relies on the card model registered for this alias, since `pricePerUnit` exists on
    // that class.
    const model = parts.cardModel as ExternalObjectModel;
    // Formats with the time zone of the current user, which matters for values such as the last
    // update.
    const text = (external_id: string) =>
      formatEavField({
        inputData: { field: model.getField(external_id) },
        timezone: mainUserInfoStore.timezone,
      });
    // The carousel takes a list of fields, so a record without this field gives an empty list and
    // not a list holding undefined.
    const images = model.getField('images');
    this.imagesFields = images ? [images] : [];
    this.price = text('price');
    this.pricePerUnit = model.pricePerUnit;
    this.address = text('address_text');
    const url = text('url');
    this.urlProps = { url, url_icon: getSourceIcon(url), url_id: text('feed_internal_id') };
    this.lastUpdate = text('last_update_time');
    // "a, b" becomes two phones. A missing field is split as an empty text, which gives one empty
    // item, and the filter removes it so that no blank button is drawn.
    this.agentProps = {
      title: text('agent_org'),
      subTitle: text('agent_category'),
      phones_arr: (text('agent_phone') ?? '').split(', ').filter(Boolean),
    };
  }
}
