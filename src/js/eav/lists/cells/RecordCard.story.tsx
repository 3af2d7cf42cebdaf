import { StyleSheet, View } from 'react-native';
import { knobs, storyOf } from '@/base/story';
import { EavModel, type EavRecord, type FieldRecord } from '@/eav/model';
import { ColorTheme } from '@/theme';
import { DefaultEavModelComponent, EavModelAppearanceStyle } from './DefaultEavModelComponent';
import { RelationListItemCellComponent } from './RelationListItemCellComponent';
import { TextEavModelFieldComponent } from './TextEavModelFieldComponent';
import type { VisibleField } from './types';
import { UserEavModelFieldComponent } from './UserEavModelFieldComponent';

const field = (external_id: string, type: FieldRecord['type'], label: string, ...values: unknown[]) => ({
  external_id,
  field_id: 1,
  type,
  label,
  values,
});

const person = {
  value: { id: 4, title: 'Соколова Марина Викторовна', app: { alias: 'users' } },
  relationship_badge: {
    fields: [field('position_id', 'json', '', { value: { id: 1, title: 'Ведущий агент' } })],
  },
};
const object = {
  value: { id: 12, title: 'ул. Большая Академическая, 24к2', app: { alias: 'object-realty' } },
  relationship_badge: { fields: [] },
};
const sum = { value: 12_500_000, currency: { iso_id: 'RUB', sign: '₽' } };
const deal: EavRecord = {
  id: 47,
  alias: 'deal',
  title: 'Продажа квартиры',
  short_info_param_text: '2-комн. кв., 54,3 м²',
  application: { alias: 'deal', title: 'Сделки', id: 1 },
  fields: [
    field('marker_id', 'integer', 'Маркер', { value: 3 }),
    field('name', 'string', 'Название', { value: 'Альтернативная сделка с одновременным переездом' }),
    field('status_id', 'status', 'Статус', { id: 1, title: 'Подготовка', color: ColorTheme.BLUE_700 }),
    field('sum', 'money', 'Цена объекта по договору купли-продажи', sum),
    field('date', 'date', 'Дата сделки'),
    field('note', 'string', 'Примечание', { value: '' }),
    field('object', 'relation', 'Объект', object),
    field('agent', 'relation', 'Агент', person),
  ],
};

const visibleFields: VisibleField[] = [
  { external_id: 'name', component: TextEavModelFieldComponent, props: { numberOfLines: 2 } },
  { external_id: 'status_id' },
  { external_id: 'sum' },
  { external_id: 'date' },
  { external_id: 'note' },
  { external_id: 'not_there' },
  { external_id: 'object', component: RelationListItemCellComponent },
  { external_id: 'agent', component: UserEavModelFieldComponent, hasDivider: true },
];

const model = new EavModel(deal);
const appearances = Object.keys(EavModelAppearanceStyle) as (keyof typeof EavModelAppearanceStyle)[];

export default storyOf('Components', 'RecordCard', () => (
  <View style={styles.page}>
    <DefaultEavModelComponent
      model={model}
      visibleFields={visibleFields}
      appearance={knobs.arrayItem('appearance', 0, appearances).value}
      showTitle={knobs.boolean('showTitle', true)}
      showShortInfo={knobs.boolean('showShortInfo', true)}
    />
  </View>
));

const styles = StyleSheet.create({ page: { padding: 16 } });
