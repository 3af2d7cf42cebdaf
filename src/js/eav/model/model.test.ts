/** @jest-environment node */
import { ShareService } from '@/services/device';
import { CurrentEnvironment } from '@/services/environment';
import { EAVInitApplicationData } from './EAVInitApplicationData';
import { EavModel } from './EavModel';
import { defaultStatusColorGradient, mapStatusColorGradient, Status } from './Status';
import type { EavRecord, FieldRecord } from './types';

const field = (external_id: string, rest: Partial<FieldRecord> = {}): FieldRecord => ({
  external_id,
  field_id: 1,
  type: 'decimal',
  label: external_id,
  ...rest,
});

const record = (alias: string, rest: Partial<EavRecord> = {}): EavRecord => ({
  id: 47,
  alias,
  title: 'Двушка на Мира',
  application: { alias, title: 'Объекты', id: 3 },
  fields: [],
  ...rest,
});

const initData = (fields: FieldRecord[]) => {
  const { alias, application, title } = record('bid');
  const template = { id: 1, alias, application, title, fields };
  return new EAVInitApplicationData({
    alias,
    application,
    templates: [template, { ...template, fields: [] }],
  });
};

describe('a status', () => {
  test.each([
    { color_id: 7, gradient: mapStatusColorGradient.get(7)!.gradient, text: 'rgba(138, 63, 251, 1)' },
    { color_id: undefined, gradient: defaultStatusColorGradient, text: 'black' },
    { color_id: 0, gradient: defaultStatusColorGradient, text: 'black' },
    { color_id: 9, gradient: defaultStatusColorGradient, text: 'rgba(60, 60, 60, 1)' },
  ])('with colour $color_id', ({ color_id, gradient, text }) => {
    const status = new Status({ id: 602, title: 'В работе', color_id });
    expect(status.getGradientColor()).toEqual(gradient);
    expect(status.getBadgeTextColor()).toBe(text);
  });

  test('has a description, a ground and dates of its own', () => {
    const status = new Status({
      id: 602,
      title: 'В работе',
      bg_color: '#EBD6FF',
      created_at: '2024-01-05T14:30:00Z',
    });
    expect(status.description).toMatch('Свяжите объект');
    expect(status.background).toBe('#EBD6FF');
    expect(status.created_at?.toDate().toISOString()).toBe('2024-01-05T14:30:00.000Z');
    expect(new Status(status).created_at).toBe(status.created_at);
    expect(new Status({ id: 601, title: '' })).toMatchObject({ description: undefined, title: null });
  });
});

describe('a record', () => {
  test('without rights, status and dates is still one', () => {
    const model = new EavModel(record('bid'));
    expect(model).toMatchObject({ editable: false, hasStatus: false, created_at: null, updated_at: null });
    expect(model.status.id).toBeNull();
    expect(model.subtitle).toBe('№ 47');
  });

  test('borrows the settings of its fields from the first template', () => {
    const price = field('price', { config: { required: true } });
    const model = new EavModel(
      record('bid', { fields: [field('price'), field('own', { config: {} })] }),
      initData([price]),
    );
    expect(model.getField('price')?.config).toBe(price.config);
    expect(model.getField('own')?.config).toEqual({});
    expect([...model.getFields(['own', 'price', 'other']).keys()]).toEqual(['price', 'own']);
  });

  test('reads bare texts as values', () => {
    const model = new EavModel(
      record('bid', { fields: [field('name', { type: 'text', values: ['Анна'] })] }),
    );
    expect(model.getField('name')?.getMainValue()).toEqual({ value: 'Анна' });
    expect(model.getField('name')?.getValues()).toEqual([{ value: 'Анна' }]);
  });

  test.each([
    { alias: 'object-realty', prices: { price_quad_meter: 150000, price_per_sqm: 1 }, text: '150 000 ₽/м²' },
    { alias: 'object-realty', prices: { price_per_sqm: 1 }, text: undefined },
    { alias: 'bid', prices: { price_per_sqm: '123456.5' }, text: '123 456,500 ₽/м²' },
    { alias: 'bid', prices: { price_per_sqm: 0, price_per_are: 90000 }, text: '90 000 ₽/cот.' },
    { alias: 'bid', prices: {}, text: undefined },
  ])('of $alias with $prices costs $text a unit', ({ alias, prices, text }) => {
    const fields = Object.entries(prices).map(([name, value]) => field(name, { values: [{ value }] }));
    expect(new EavModel(record(alias, { fields })).getUnitPrice()).toBe(text);
  });

  test.each([
    { marker: 3, color: '#8A45FC' },
    { marker: 0, color: undefined },
    { marker: 8, color: undefined },
  ])('with marker $marker is $color', ({ marker, color }) => {
    const fields = [field('marker_id', { type: 'integer', values: [{ value: marker }] })];
    expect(new EavModel(record('bid', { fields })).getMarkerColor()).toBe(color);
  });

  test('becomes a relation value, and a group of them a record again', () => {
    const status = { id: 602, title: 'В работе', created_at: '2024-01-05T14:30:00Z' };
    const model = new EavModel(record('bid', { status, fields: [field('price')] }));
    const value = model.getValueToCreation();
    expect(value.value).toMatchObject({ id: 47, link: '/bid/47', app: { alias: 'bid' } });
    const group = { id: 5, title: 'Заявки', application: model.application, values: [value] };
    const again = new EavModel(EavModel.relationGroupToIEavModel(group));
    expect(again).toMatchObject({ id: 5, title: 'Заявки', status: { id: 602 } });
    expect(again.getField('price')).toBeDefined();
    expect(EavModel.relationGroupToIEavModel({ ...group, values: [] })).toMatchObject({
      fields: [],
      statuses: [],
    });
  });

  test.each([
    { url: 'https://agency.example/flat', shared: 'https://agency.example/flat' },
    { url: null, shared: `${CurrentEnvironment.baseWebUrl}/object-realty/47` },
  ])('is shared by its address $shared', async ({ url, shared }) => {
    const share = jest.spyOn(ShareService, 'shareLink').mockRejectedValue(new Error('closed'));
    await new EavModel(record('object-realty', { url })).onExport();
    expect(share).toHaveBeenCalledWith({ url: shared, title: 'Двушка на Мира' });
    share.mockRestore();
  });
});
