import {
  AbstractFieldPhoneFormController,
  AbstractFilterFormController,
  BlockForFormsStore,
  DefaultBlocksOfFieldsStore,
  FormChanges,
  getChangedFields,
} from '..';

test('a field wakes the save and lets it sleep again, also when it was emptied', async () => {
  const phone = new AbstractFieldPhoneFormController({
    ...AbstractFilterFormController.getRandomConstructorProps({ key: 'phone' }),
    storeProps: { selectedItems: [{ value: '9161234567' }] },
  });
  const store = new DefaultBlocksOfFieldsStore([{ key: '0', blocks: new BlockForFormsStore([phone]) }]);
  const changes = new FormChanges(store, () => 1);
  const [row] = phone.store.selectedItems;

  for (const [typed, didChange, body] of [
    ['916', true, { phone: { value: 916, code_id: '+7', type_id: 'mobile' } }],
    ['', true, { phone: null }],
    ['9161234567', false, {}],
  ] as const) {
    row!.setValue(typed);
    await changes.onUpdate({ external_id: 'phone' });
    const sent = getChangedFields({ fields: store.mapFields, recorded: changes.changesBody, mainUserId: 1 });
    expect([changes.didChange, sent]).toEqual([didChange, body]);
  }
});
