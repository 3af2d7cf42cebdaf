/** @jest-environment node */

import type { StackSectionsItemsStore } from '@/components/selection';
import { EavModelDetailBuilder } from '@/eav/cards/generic';
import { makeCardStore } from '@/eav/cards/source';
import type { AbstractCompositionCustomForm, AbstractFilterFormController } from '@/eav/forms';
import { EAVInitApplicationData } from '@/eav/model';
import { EavModelFactory } from '@/eav/records';
import { aRecord, initDataOf } from '../../../local-platform/samples';
import './bid/card';
import './contact/card';
import './egrn/card';
import './moderation/card';
import './moderation/models';
import './order-lawyer/card';
import './order-marketing/card';
import { SmaPageDetailConfig } from './sma/card';
import { EUserBlockName, getBlocksUser } from './user/blocks';

/** The fields of a card, as the generic card makes them. */
function cardOf(
  alias: string,
  values: Parameters<typeof aRecord>[1] = {},
  config = EavModelDetailBuilder.getCardConfig({ alias }),
) {
  const initData = new EAVInitApplicationData(initDataOf(alias));
  const model = EavModelFactory.getCardEavModel({
    model: aRecord(alias, values),
    initData,
    current_environment: { baseWebUrl: '' },
  });
  return makeCardStore({
    mainFormGeneratorConfig: config,
    customParseStore: EavModelDetailBuilder.getParseStore({ alias }),
    model,
    initData,
  })!.store;
}

const keys = (forms: readonly AbstractFilterFormController[]) => forms.map(({ key }) => key);
const blocksOf = (store: Pick<ReturnType<typeof cardOf>, 'blocks'>) =>
  store.blocks.map(({ blocks }) => keys(blocks.forms));

describe('the banner of a status stands after the first field', () => {
  const full = { objectRealty: 5 };
  test.each([
    ['moderation', 'moderation_temp_passed', 'Временно пройдена', 'COMMENTS'],
    ['moderation', 'moderation_canceled', 'Не пройдена', 'COMMENTS'],
    ['moderation', 'moderation_passed'],
    ['order-lawyer', 'order_lawyer_success', 'Документы готовы', 'DOCS'],
    ['order-lawyer', 'order_lawyer_fail', 'Заказ снят', 'COMMENTS'],
    ['order-lawyer', 'order_lawyer_new'],
    ['order-marketing', 'om_completed', 'Заказ исполнен', 'DOCS'],
    ['order-marketing', 'om_delivery_work', 'Заказ сдан на проверку', 'DOCS'],
    ['order-marketing', 'om_canceled', 'Заказ отменен', 'COMMENTS'],
    ['egrn', 'egrn_success', 'Заказ исполнен', 'DOCS', full],
    ['egrn', 'egrn_fail', 'Заказ в срыве', 'COMMENTS', full],
    ['egrn', 'egrn_sent', undefined, undefined, full],
  ])('%s, %s: %s', (...row) => {
    const [alias = '', status_id, label, section, values] = row as [
      string,
      string,
      string?,
      string?,
      object?,
    ];
    const [, second] = cardOf(alias, { status_id, ...values }).blocks[0]!.blocks.forms;
    const banner = second as { abstractInfoModel?: { label: string }; eavPageModelDetailWrapperTab?: string };
    expect([banner?.abstractInfoModel?.label, banner?.eavPageModelDetailWrapperTab]).toEqual([
      label,
      section,
    ]);
  });

  test('an extract without an object says nothing of one', () => {
    expect(blocksOf(cardOf('egrn', { status_id: 'egrn_fail' }))).toEqual([
      ['composition_info', 'ResultInfoBannerComponentModel', 'composition_answerable'],
    ]);
  });
});

test('a contact is shown in one block, the rest of it in tiles', () => {
  const store = cardOf('contact', { type_client: [1], sex: 1 });
  expect(blocksOf(store)).toEqual([['main_info_composition', 'note', '0', 'composition_answerable']]);
  expect(store.getSpecialTopBarFields().map(({ text }) => text)).toEqual(['Собственник']);
  const tiles = (store.blocks[0]!.blocks.forms[2] as AbstractCompositionCustomForm).forms;
  expect(tiles.map(({ title }) => title)).toEqual(['Регистрация', 'Перс. данные', 'Работа', 'О доходах']);
  const [, personal] = tiles as AbstractCompositionCustomForm[];
  const group = personal!.forms.find(({ key }) => key === 'sexComposition');
  expect([group?.title, group?.selected]).toEqual(['', true]);
  expect(cardOf('contact').getSpecialTopBarFields()).toEqual([]);
});

test('a selection that is picked by hand has no wanted object', () => {
  const store = cardOf('sma', { type: false }, SmaPageDetailConfig);
  const visible = () => store.visibleFields.length;
  expect(visible()).toBe(store.blocks.length);
  const type = store.mapFields.get('type')!.store as StackSectionsItemsStore<{ id: unknown }>;
  type.setSelectedItems([{ id: true }]);
  expect(visible()).toBe(store.blocks.length - 3);
  type.clear();
  expect(visible()).toBe(store.blocks.length);
});

test('every block of an employee has its groups under its own key', () => {
  expect(Object.keys(getBlocksUser('edit'))).toEqual(Object.values(EUserBlockName));
});
