/** @jest-environment node */
import type { EavFieldType, FieldRecord } from '@/eav/model';
import { ShareService } from '@/services/device';
import * as sheets from '@/services/sheets';
import { BidAdLinksPluginModel } from './adLinks';
import { EObjectRealtyStatuses } from './constants';
import { ObjectRealtyModel } from './ObjectRealtyModel';

// No sheet opens in these tests. Each test decides what the loader returns and calls the action
// sheet's handler itself.
jest.mock('@/services/sheets', () => ({
  toActionSheetModalize: jest.fn(),
  toDefaultLoaderModalizeWithCloseCallback: jest.fn(),
}));
// Everything stays real except the base address, which is fixed so that the expected links don't
// depend on the environment.
jest.mock('@/services/environment', () => ({
  ...jest.requireActual('@/services/environment'),
  CurrentEnvironment: {
    ...jest.requireActual('@/services/environment').CurrentEnvironment,
    baseWebUrl: 'https://agency.example',
  },
}));

/**
 * The first item of a tuple is the field's type and the rest are its values, so ['money'] is a
 * price field without a price.
 */
type Values = Record<string, [EavFieldType, ...unknown[]]>;

const ruble = { iso_id: 'RUB', sign: '₽' };
const address = {
  lat: 55.7,
  lng: 37.6,
  location: { id: 1, type: 'house', full_address_text: 'Россия, Москва, улица Мира, 5' },
};

/**
 * Active by default, because for any other status onExport shares the page without looking for
 * adverts.
 */
const realty = (values: Values, status = EObjectRealtyStatuses.active) =>
  new ObjectRealtyModel({
    id: 47,
    alias: 'object-realty',
    title: 'Двушка',
    application: { alias: 'object-realty', title: 'Объекты', id: 3 },
    status: { id: status, title: '' },
    fields: Object.entries(values).map(
      ([external_id, [type, ...items]]): FieldRecord => ({
        external_id,
        field_id: 1,
        type,
        label: external_id,
        values: items,
      }),
    ),
  });

test('an object says where it is and what it costs', () => {
  const model = realty({
    address: ['address', address],
    number_flat: ['integer', { value: 12 }],
    price: ['money', { value: '9000000', currency: ruble }],
    price_quad_meter: ['money', { value: '150000', currency: ruble }],
    commission: ['decimal', { value: 150000 }],
    commission_percent: ['decimal', { value: 3 }],
  });
  // The country is cut off and the flat added at the end. There is no commission_partner among the
  // fields, hence the dash.
  expect(model).toMatchObject({
    address: 'Москва, улица Мира, 5, кв. 12',
    visibleTitle: '9 000 000 ₽',
    additionalPrice: '150 000 ₽/м²',
    commission: '150 000 ₽',
    commission_percent: '3 %',
    commission_partner: '—',
  });
  // The map must show the same text as the card, with the flat, not the address that came in the
  // field.
  expect(model.addressValues?.[0]?.text).toBe(model.address);
});

// Three steps of the search for a price per area: no such field gives the dots, a field without a
// value says that there is no price, and a price per hundred wins over one per square metre when
// both are there.
test.each([
  { values: {}, price: '...' },
  { values: { price_quad_meter: ['money'] }, price: 'Без цены за площадь' },
  {
    values: {
      price_quad_meter: ['money', { value: 5, currency: ruble }],
      price_hundred: ['money', { value: 90000, currency: ruble }],
    },
    price: '90 000 ₽ за сот.',
  },
] as { values: Values; price: string }[])('without a price of its own: $price', ({ values, price }) => {
  expect(realty(values)).toMatchObject({
    visibleTitle: 'Объект',
    mainPrice: 'Без цены',
    address: 'Без адреса',
    additionalPrice: price,
  });
});

describe('sharing', () => {
  const share = jest.spyOn(ShareService, 'shareLink').mockResolvedValue();
  // Spied on the prototype, since each model makes its own plugin and offers no way to pass one
  // in.
  const fetchLinks = jest.spyOn(BidAdLinksPluginModel.prototype, 'fetchBidAddLinks');
  const close = jest.fn().mockResolvedValue(undefined);
  const loader = sheets.toDefaultLoaderModalizeWithCloseCallback as jest.Mock;
  const actionSheet = sheets.toActionSheetModalize as jest.Mock;
  const bid: Values = { bid: ['relation', { value: { id: 9, title: 'Заявка', app: { alias: 'bid' } } }] };
  const page = 'https://agency.example/object-realty/47';
  // The links shared so far, in order, which also shows how many times sharing took place.
  const shared = () => share.mock.calls.map(([{ url }]) => url);

  beforeEach(() => {
    // Clears the recorded calls but keeps the implementations, so share and close go on resolving.
    jest.clearAllMocks();
    loader.mockResolvedValue({ close });
  });

  // The first two cases stop before the loader. An empty bid passes that check, as the field
  // exists, so the loader opens and closes once, but there is no id to ask with.
  test.each([
    { case: 'not active', model: () => realty(bid, EObjectRealtyStatuses.draft), loads: 0 },
    { case: 'without a bid', model: () => realty({}), loads: 0 },
    { case: 'with an empty bid', model: () => realty({ bid: ['relation'] }), loads: 1 },
  ])('$case: the record’s page, and nothing is asked', async ({ model, loads }) => {
    await model().onExport();
    expect(shared()).toEqual([page]);
    expect(fetchLinks).not.toHaveBeenCalled();
    expect(close).toHaveBeenCalledTimes(loads);
  });

  // The only advert is on another site, so the first export notes that the agency has none, and
  // the second goes straight to the page without asking.
  test('adverts elsewhere are asked for once', async () => {
    fetchLinks.mockResolvedValue({ data: [{ id: 1, url: 'https://board.example/1' }] });
    const model = realty(bid);
    await model.onExport();
    await model.onExport();
    expect(shared()).toEqual([page, page]);
    expect(fetchLinks.mock.calls).toEqual([[{ cardId: 9 }]]);
  });

  test('a client gets the advert, a colleague the page', async () => {
    const advert = 'https://agency.example/flats/1';
    // The second advert has no url and must not hide the first.
    fetchLinks.mockResolvedValue({
      data: [
        { id: 1, url: advert },
        { id: 2, url: null },
      ],
    });
    const model = realty(bid);
    await model.onExport();
    expect(close).toHaveBeenCalled();
    // Switched on after the export has been awaited and before a key is chosen, so that the delay
    // before sharing falls under the fake clock.
    jest.useFakeTimers();
    for (const key of ['external', 'internal']) actionSheet.mock.calls[0][0].onKeySelected(key);
    // Nothing may be shared until the action sheet has had time to close.
    expect(shared()).toEqual([]);
    jest.runAllTimers();
    jest.useRealTimers();
    expect(shared()).toEqual([advert, page]);
  });

  test('after a failure nothing is shared and the next try asks again', async () => {
    // Rejects every call, so the second export fails in the same way as the first.
    fetchLinks.mockRejectedValue({ status: 500 });
    const model = realty(bid);
    await model.onExport();
    await model.onExport();
    expect(shared()).toEqual([]);
    // Two requests show that a failure isn't remembered, and two closings that the loader doesn't
    // stay open after it.
    expect([fetchLinks.mock.calls.length, close.mock.calls.length]).toEqual([2, 2]);
  });
});
