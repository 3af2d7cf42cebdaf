/** @jest-environment node */
import { EAVInitApplicationData, EavModel, Status } from '@/eav/model';
import { aRecord, initDataOf } from '../../../../../local-platform/samples';
import { AbstractEavCardDetailTopBarModel } from './AbstractEavCardDetailTopBarModel';

const initData = new EAVInitApplicationData(initDataOf('deal'));
const [fresh] = initData.statuses;
const deal = (status: object | null) => new EavModel({ ...aRecord('deal'), status }, initData);
const bar = (cardModel: EavModel) =>
  new AbstractEavCardDetailTopBarModel({ Component: () => null, cardModel, initData });

test('a card wears the colours of its status and follows it', () => {
  const record = deal({ ...fresh, color: '#fff', color_id: 3 });
  const { topBarModel, ...shown } = bar(record);
  expect([topBarModel.title, topBarModel.subtitle, shown.statusTagModel?.text]).toEqual([
    'Сделки',
    '№ 1',
    fresh!.title,
  ]);
  expect([topBarModel.colors[0], topBarModel.colorTextBadge]).toEqual([
    'rgba(8, 126, 49, 1)',
    'rgba(36, 161, 71, 1)',
  ]);
  record.setStatus(new Status({ ...fresh!, color: '#fff', color_id: 2 }));
  expect(topBarModel.colors[0]).toBe('rgba(191, 0, 18, 1)');
  // Without a colour of its own a status turns the card grey, and its tag keeps the last colour.
  record.setStatus(new Status({ ...fresh!, color: null, color_id: 3 }));
  expect([topBarModel.colors, topBarModel.colorTextBadge]).toEqual([
    Status.getDefaultGradientColor(),
    'rgba(218, 30, 39, 1)',
  ]);
});

test('a card without a status is grey, and says that it has none', () => {
  const { topBarModel, statusTagModel } = bar(deal(null));
  expect([topBarModel.colors, topBarModel.colorTextBadge, statusTagModel?.text]).toEqual([
    Status.getDefaultGradientColor(),
    'black',
    'Без статуса',
  ]);
});
