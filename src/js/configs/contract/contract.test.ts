/** @jest-environment node */
import { makeCardStore } from '@/eav/cards/source';
import { EAVInitApplicationData, EavModel } from '@/eav/model';
import { aRecord, initDataOf } from '../../../../local-platform/samples';
import { ContractModelBlockFieldsStore } from '.';
import { ContractModelConfig } from './card';
import { contractFieldSets } from './fieldSets';

const card = (values: object, alias = 'contract') =>
  makeCardStore({
    model: new EavModel({ ...aRecord('contract', { ...values }), alias }),
    initData: new EAVInitApplicationData(initDataOf('contract')),
    mainFormGeneratorConfig: ContractModelConfig,
    customParseStore: (props) => new ContractModelBlockFieldsStore(props),
  })!.store as ContractModelBlockFieldsStore;

const shown = ({ contractBlocks }: ContractModelBlockFieldsStore) =>
  contractBlocks.map(({ blocks }) => blocks.forms.map(({ key }) => key).join(' '));

test.each([
  { documentType: 1, documentName: 2, template_id: 2005 },
  { documentType: 2, documentName: 50, template_id: 2001 },
  { documentType: 3, documentName: 13, template_id: 2003 },
  { documentType: 3, documentName: 1, template_id: 2002 },
  { documentType: 4, documentName: 30, template_id: 2004 },
  { documentType: 1, documentName: undefined, template_id: undefined },
  { documentType: undefined, documentName: 1, template_id: undefined },
])('type $documentType and name $documentName give template $template_id', ({ template_id, ...values }) => {
  const store = card(values);
  expect(store.getSpecificEntities()).toEqual({ template_id });
  expect(store.getEntityToCreate(1, true).template_id).toBe(template_id);
});

test('a card shows the fields of the template that the record came with', () => {
  const act = card({ documentType: 1, documentName: 1 }, 'contract-act');
  expect(shown(act)).toEqual(expect.arrayContaining(['dateStart', 'fee completeParent fullyPaid']));
  expect(shown(act)).not.toContain('');
  expect(shown(card({ documentType: 2, documentName: 50 }))).toEqual(shown(act));
  expect(shown(card({}))).toEqual([]);
});

test('every template has its own set of fields', () => {
  expect([...contractFieldSets.values()].map(({ size }) => size)).toEqual([30, 24, 23, 29, 37]);
});
