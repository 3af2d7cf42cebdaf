import { AbstractFieldRelationFormController, convertOptionToRelationItem } from '@/eav/forms';
import { SpecialItems } from '@/eav/relations';
import { aRecord } from '../../../../../local-platform/samples';
import { relationChooser } from './relationChooser';

function aField(multiple: boolean) {
  const field = new AbstractFieldRelationFormController({
    ...AbstractFieldRelationFormController.getRandomConstructorProps({
      key: 'client',
      formOptions: { multiple },
    }),
    storeProps: {},
  });
  const item = (id: number, loading?: Promise<unknown>) => {
    const made = field.formatInitialItemToModel(
      convertOptionToRelationItem({ id, text: 'Клиент' }, 'contact'),
    );
    made.prePressAction = () => Promise.resolve(loading).then(() => made);
    return made;
  };
  return { field, item, chooser: relationChooser(field) };
}

test.each([
  { multiple: false, chosen: ['2'] },
  { multiple: true, chosen: ['2', '1'] },
])('two records pressed while they load, multiple: $multiple', async ({ multiple, chosen }) => {
  const { field, item, chooser } = aField(multiple);
  const slow = new Promise((resolve) => setTimeout(resolve));
  await Promise.all([chooser.choose(item(1, slow)), chooser.choose(item(2))]);
  expect([...field.store.selectedKeys]).toEqual(chosen);

  chooser.add(field.formatInitialItemToModel(SpecialItems.not_selected));
  expect(field.selected).toBe(false);
});

test.each([
  { isLate: false, chosen: ['7'] },
  { isLate: true, chosen: ['2'] },
])('a record that was made for the field is chosen, unless it comes late ($isLate)', ({ isLate, chosen }) => {
  const { field, item, chooser } = aField(false);
  chooser.add(item(2));
  chooser.addCreated({ model: aRecord('contact', { id: 7 }), isLate });
  expect([...field.store.selectedKeys]).toEqual(chosen);
});

test('a record that still loads holds the form back, and replaces nothing that was chosen meanwhile', async () => {
  const { field, item, chooser } = aField(false);
  const slow = new Promise((resolve) => setTimeout(resolve));
  const choosing = chooser.choose(item(1, slow));
  expect(field.checkCouldUpdate()).toBe(false);
  chooser.add(item(2));
  expect(field.checkCouldUpdate()).toBe(true);
  await choosing;
  expect([...field.store.selectedKeys]).toEqual(['2']);
});
