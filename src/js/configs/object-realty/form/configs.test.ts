/** @jest-environment node */
import {
  type AbstractCompositionCustomForm,
  makeControllerFieldsMapFromCardModel,
  makeFieldsBlocks,
} from '@/eav/forms';
import { aRecord, initDataOf } from '../../../../../local-platform/samples';
import { ObjectRealtyDefaultFields } from '../blocks';
import { ObjectRealtyCreationConfig } from '../onePage';
import { ObjectRealtyEditConfig } from './ObjectRealtyEditConfig';

const initData = initDataOf('object-realty');

test('the edit page has every field that its groups name, each in the view that is named last', () => {
  const config = ObjectRealtyEditConfig;
  const fieldsMap = makeControllerFieldsMapFromCardModel({
    initData,
    config,
    cardModel: aRecord('object-realty'),
  });
  const [block] = makeFieldsBlocks({ fieldsMap, config });
  const named = config.blocks[0]!.fields.flatMap((item) =>
    item.type === 'composition' ? item.fields : [item],
  );
  expect(ObjectRealtyDefaultFields).toHaveLength(73);
  expect(named.filter(({ external_id }) => !fieldsMap.has(external_id))).toEqual([]);
  expect(
    ['building_material', 'quality_bathrooms', 'view_object'].map((id) => fieldsMap.get(id)?.Component),
  ).toEqual(['FormCategoryComponent', 'FormNumberComponent', 'FormRelationComponent']);
  expect(['type_deal', 'view_object', 'price'].map((id) => fieldsMap.get(id)?.editable)).toEqual([
    false,
    false,
    true,
  ]);
  const row = block!.forms.at(-1) as AbstractCompositionCustomForm;
  expect([row.title, row.countForms]).toEqual(['Основное', 2]);
});

test('every pair of deal type and category is created with the id of its own template', () => {
  const ids = ObjectRealtyCreationConfig.multipleConfig!.type_deal_category_objects_template_id;
  const categories = { flat: 1, room: 2, house: 3, land: 5, commercial: 8, garage: 9 };
  const known = (initData.templates as { id: number; alias: string }[]).map(({ id, alias }) => {
    const [, , category, deal] = alias.split('-');
    return [`${deal === 'sale' ? 1 : 2}&${categories[category as keyof typeof categories]}`, id] as const;
  });
  expect(ids).toEqual(new Map(known));
});
