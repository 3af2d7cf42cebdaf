/** @jest-environment node */
import { EavModel, EmptyMarker } from '@/eav/model';
import { toActionSheetModalize } from '@/services/sheets';
import { aRecord } from '../../../../local-platform/samples';
import { EavMarkerModel } from './EavMarkerModel';

jest.mock('@/services/sheets', () => ({ toActionSheetModalize: jest.fn() }));

const marked = (value?: unknown) => {
  const record = aRecord('deal', { marker_id: 1 });
  for (const field of record.fields) if (field.external_id === 'marker_id') field.values = [{ value }];
  return new EavMarkerModel({ cardModel: new EavModel(record) });
};

test.each([
  [3, 'Фиолетовый'],
  [8, undefined],
  [0, undefined],
  [9, undefined],
  ['3', undefined],
  [undefined, undefined],
])('a stored marker of %p is %p', (value, title) => {
  expect(marked(value).currentMarker?.title).toBe(title);
});

test('a marker is shown as soon as it is chosen, and goes back when it is refused', async () => {
  const model = marked(1);
  const choose = async (key: string, saved: boolean) => {
    const choice = model.toSelectCurrentMarker();
    jest.mocked(toActionSheetModalize).mock.lastCall?.[0].onKeySelected?.(key);
    const save = jest.fn(async () => saved);
    const { marker } = await choice;
    const saving = model.saveMarker(marker, save);
    const shown = model.currentMarker?.id;
    await saving;
    return [shown, save.mock.calls[0], model.currentMarker?.id];
  };
  expect(await choose('5', true)).toEqual([5, [{ type: 'marker_id', value: '5' }, 'marker'], 5]);
  expect(await choose('null', false)).toEqual([undefined, [{ type: 'marker_id', value: null }, 'marker'], 5]);
  expect(EavMarkerModel.getEntityValueToUpdate(EmptyMarker).value).toBeNull();
});
