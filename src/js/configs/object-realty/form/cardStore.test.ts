/** @jest-environment node */
import { makeCardStore } from '@/eav/cards/source';
import type { AbstractCompositionCustomForm } from '@/eav/forms';
import { EAVInitApplicationData } from '@/eav/model';
import { aRecord, initDataOf } from '../../../../../local-platform/samples';
import { ObjectRealtyCardDetailConfig } from '../blocks';
import { ObjectRealtyModel } from '../ObjectRealtyModel';
import { ObjectRealtyCardStore } from './ObjectRealtyCardStore';

function groupsOf(values: Parameters<typeof aRecord>[1]) {
  const { store } = makeCardStore({
    mainFormGeneratorConfig: ObjectRealtyCardDetailConfig,
    customParseStore: (props) => ObjectRealtyCardStore.create(props),
    model: new ObjectRealtyModel(aRecord('object-realty', values)),
    initData: new EAVInitApplicationData(initDataOf('object-realty')),
  })!;
  return store.currentBlocks.flatMap(({ blocks }) => blocks.forms) as AbstractCompositionCustomForm[];
}

const last = ['О сделке', 'Цена и вал', 'Дополнительно'];

test.each([
  {
    template: 'realty-object-house-rent',
    type_deal: 2,
    category_realty: 3,
    titles: ['О здании', 'О доме', ...last],
  },
  { template: 'realty-object-land-sale', type_deal: 1, category_realty: 5, titles: ['Об участке', ...last] },
  {
    template: 'realty-object-flat-sale',
    type_deal: 1,
    category_realty: 1,
    titles: ['Об объекте', 'О здании', ...last],
  },
  { template: 'realty-object-flat-sale', type_deal: 1, category_realty: undefined, titles: [] },
])(
  'the card of $template with the category $category_realty has its groups of lines',
  ({ titles, ...values }) => {
    const groups = groupsOf(values);
    expect(groups.map(({ title }) => title)).toEqual(titles);
    expect(
      groups.flatMap(({ forms }) => forms).filter(({ Component }) => Component !== 'InformationString'),
    ).toEqual([]);
  },
);

test.each([
  [1112, true],
  [1113, false],
])('a flat of the view %i names its complex: %s', (view_object, isNamed) => {
  const fields = groupsOf({ type_deal: 1, category_realty: 1, view_object }).flatMap(({ forms }) => forms);
  expect(fields.some((field) => field.hasExternalId('jk'))).toBe(isNamed);
});
