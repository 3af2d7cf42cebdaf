/** @jest-environment node */
import { type CardDetailStoreProps, makeCardStore } from '@/eav/cards/source';
import type { AbstractFieldCategoryFormController } from '@/eav/forms';
import { EAVInitApplicationData, EavModel } from '@/eav/model';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { aRecord, initDataOf } from '../../../../local-platform/samples';
import { DealsModelConfig, EditDealsBlockFieldsStore } from '.';

const card = (values: object, without?: string) => {
  const data = initDataOf('deal');
  data.templates = data.templates.filter(({ alias }: { alias: string }) => alias !== without);
  const fields = makeCardStore({
    model: new EavModel(aRecord('deal', { ...values })),
    initData: new EAVInitApplicationData(data),
    mainFormGeneratorConfig: DealsModelConfig,
    customParseStore: (props: CardDetailStoreProps) => new EditDealsBlockFieldsStore(props),
  });
  return fields!.store as EditDealsBlockFieldsStore;
};
const shown = (store: EditDealsBlockFieldsStore) =>
  store.dealsBlocks.flatMap(({ blocks }) => blocks.forms.map(({ key }) => key));

test.each([
  { type: undefined, template_id: 1901, has: 'registered', hasNot: 'newBuilder' },
  { template: 'deal-developer', template_id: 1902, has: 'newBuilder', hasNot: 'registered' },
  { template: 'deal-rent', template_id: 1903, has: 'type', hasNot: 'registered' },
  { type: 1, template_id: 1901, has: 'registered', hasNot: 'newBuilder' },
  { type: 1, template: 'deal-developer', template_id: 1901, has: 'registered', hasNot: 'newBuilder' },
  { type: 2, template_id: 1902, has: 'newBuilder', hasNot: 'registered' },
  { type: 3, template_id: 1903, has: undefined, hasNot: 'type' },
  { type: 3, without: 'deal-rent', template_id: 1901, has: 'registered', hasNot: 'newBuilder' },
])('a deal of type $type, stored as $template, belongs to template $template_id', (row) => {
  const { type, template, without, template_id, has, hasNot } = row;
  const store = card({ type, template }, without);
  expect(store.getSpecificEntities()).toEqual({ template_id });
  expect(shown(store).length > 0).toBe(has !== undefined);
  if (has) expect(shown(store)).toContain(has);
  expect(shown(store)).not.toContain(hasNot);
  expect(shown(store)).not.toContain('bid');
});

test('another type changes what is shown and required at once', () => {
  const store = card({ type: 1 });
  const required = () => ['object', 'newBuilder'].map((id) => store.mapFields.get(id)?.required);
  expect(required()[0]).toBe(true);
  store.typeStore?.setSelectedItems([store.dealTypes['deal-developer'] as never]);
  expect([required(), shown(store).includes('flatNumber')]).toEqual([[false, true], true]);
  expect((store.fieldType as AbstractFieldCategoryFormController).checkDidChange()).toBe(true);
});

test('only those who may see the clients of deals see them', () => {
  const abilities = (...names: string[]) => {
    mainUserInfoStore.user = { abilities: names } as never;
    return shown(card({ type: 1 })).includes('contact');
  };
  expect([abilities(), abilities('deal_contact_view')]).toEqual([false, true]);
});
