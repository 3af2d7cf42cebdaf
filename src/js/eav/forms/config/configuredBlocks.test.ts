/** @jest-environment node */
import type { FieldRecord } from '@/eav/model';
import { initDataOf } from '../../../../../local-platform/samples';
import {
  type AbstractCompositionCustomForm,
  type AbstractFilterFormController,
  type BlockConfigItem,
  type EavBlocksConfig,
  makeControllerFieldsMapFromInitData,
  makeFieldsBlocks,
} from '..';
import { getDefaultValuesFromField } from './defaultValues';

const options = (...texts: string[]) => texts.map((text, id) => ({ id, text }));

test.each<[string, FieldRecord['type'], unknown, string[], string[] | undefined]>([
  ['urgent', 'boolean', null, ['Нет', 'Да'], ['Нет']],
  ['urgent', 'boolean', 1, ['Нет', 'Да'], ['Да']],
  ['activation', 'boolean', 0, ['Нет', 'Да'], ['Да']],
  ['side', 'boolean', null, ['Двор', 'Улица'], []],
  ['side', 'boolean', 5, ['Двор', 'Улица'], ['Двор']],
  ['bare', 'boolean', 0, [], ['Нет']],
  ['kinds', 'category', [2, 0], ['а', 'б', 'в'], ['а', 'в']],
  ['kinds', 'category', 1, ['а', 'б'], []],
  ['name', 'text', 'Анна', [], undefined],
])('%s, %s with the default %j, starts as it should', (external_id, type, default_value, texts, expected) => {
  const config = { default_value, settings: { options: options(...texts) } };
  const values = getDefaultValuesFromField({ field: { external_id, field_id: 1, label: '', type, config } });
  expect((values as { text: string }[] | undefined)?.map(({ text }) => text)).toEqual(expected);
});

function blockOf(...fields: BlockConfigItem[]) {
  const config: EavBlocksConfig<AbstractFilterFormController[]> = {
    defaultSectionItems: [],
    multipleOptions: { check: true },
    requiredOptions: { check: true },
    editableOptions: { check: true },
    textOptions: { checkRange: true, range: true },
    dateOptions: { range: true },
    needToCheckBeforeEditRequiredBeforeUpdate: false,
    blocks: [{ key: '0', controller: ({ forms }) => forms, fields }],
  };
  const fieldsMap = makeControllerFieldsMapFromInitData({ initDAta: initDataOf('contact'), config });
  return makeFieldsBlocks({ fieldsMap, config })[0]!;
}

test('a field has the view of its entry, else that of its type; an unknown one is left out', () => {
  const forms = blockOf(
    { external_id: 'first_name' },
    { external_id: 'phone' },
    { external_id: 'birthday' },
    { external_id: 'nothing' },
    { type: 'default', external_id: 'note', component: 'StandardTextComponent' },
  );
  expect(forms.map(({ Component }) => Component)).toEqual([
    'FormTextComponent',
    'FormPhoneComponent',
    'StandardDateComponent',
    'StandardTextComponent',
  ]);
});

test('groups share the controllers of their members, with the view that was named last', () => {
  const [plain, first, second, empty] = blockOf(
    { external_id: 'note' },
    {
      type: 'composition',
      external_id: 'a',
      fields: [{ external_id: 'note', component: 'HtmlTextComponent' }],
    },
    {
      type: 'composition',
      external_id: 'b',
      fields: [{ external_id: 'note', component: 'StandardTextComponent' }],
    },
    { type: 'composition', external_id: 'c', fields: [{ external_id: 'nothing' }] },
  ) as AbstractCompositionCustomForm[];
  expect(first?.forms[0]).toBe(plain);
  expect(second?.forms[0]).toBe(plain);
  expect([plain?.Component, empty?.forms.length]).toEqual(['StandardTextComponent', 0]);
});
