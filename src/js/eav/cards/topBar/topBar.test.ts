/** @jest-environment node */
import { EAVInitApplicationData, EavModel, Status } from '@/eav/model';
import { aRecord, initDataOf } from '../../../../../local-platform/samples';
import { APPLICATIONS } from '../../../../../local-platform/samples/applications';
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

const lightness = (color: string) => {
  const parts = color.startsWith('#')
    ? [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16))
    : color.match(/\d+/g)!.map(Number);
  const [red, green, blue] = parts.map((part) =>
    part <= 10 ? part / 3295 : ((part / 255 + 0.055) / 1.055) ** 2.4,
  );
  return 0.2126 * red! + 0.7152 * green! + 0.0722 * blue!;
};
const contrast = (...colors: [string, string]) => {
  const [dark, light] = colors.map(lightness).sort((a, b) => a - b);
  return (light! + 0.05) / (dark! + 0.05);
};

test("every status can be read on a card's band and in a list", () => {
  const statuses = APPLICATIONS.flatMap(({ alias }) => initDataOf(alias).statuses).map(
    (one) => new Status(one),
  );
  expect(statuses.length).toBeGreaterThan(50);
  const unreadable = statuses.filter((status) => {
    // The large title begins at the second colour; the tag is white.
    const [, ground] = status.getGradientColor();
    const tag = status.getBadgeTextColor().replace('black', '#000000');
    const isPale = contrast('#ffffff', ground) < 3 || contrast('#ffffff', tag) < 3;
    return isPale || contrast(status.color!, status.bg_color!) < 4.5;
  });
  expect(unreadable.map(({ title }) => title)).toEqual([]);
});
