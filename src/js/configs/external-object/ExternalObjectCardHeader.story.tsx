/*
 * Shows the header of an external object with sample data. The fields are built by hand, wrapped
 * in a record and passed through the real models, so the story also runs their formatting and
 * splitting of values.
 */
import { knobs, storyOf } from '@/base/story';
import { EAVInitApplicationData, type FieldRecord } from '@/eav/model';
import { externalObjectAlias } from './constants';
import { ExternalObjectCardHeader } from './ExternalObjectCardHeader';
import { ExternalObjectCardHeaderModel } from './ExternalObjectCardHeaderModel';
import { ExternalObjectModel } from './ExternalObjectModel';

const application = { id: 1, alias: externalObjectAlias, title: 'Парсер' };
/**
 * The sample has just the parts that are needed here, and `as never` lets it stand in for the full
 * type.
 */
const initData = new EAVInitApplicationData({
  alias: externalObjectAlias,
  application,
  statuses: [],
} as never);

/**
 * An empty text gives a field without values, so clearing a knob shows the header as it looks when
 * that value is unknown.
 */
const field = (external_id: string, value: string): FieldRecord => ({
  external_id,
  field_id: 1,
  type: 'string',
  label: external_id,
  values: value ? [{ value }] : [],
});

export default storyOf('Components', 'ExternalObjectCardHeader', () => {
  // Values from knobs can be edited in the story. The phone field holds two numbers joined by a
  // comma and a space, which become two buttons.
  const fields = [
    field('price', knobs.text('price', '12 500 000 ₽')),
    field('address_text', knobs.text('address', 'Москва, улица Большая Академическая, 24к2')),
    field('url', knobs.text('url', 'https://example.ru/offers/1000')),
    field('feed_internal_id', '280000031'),
    field('last_update_time', '24.12.2026 12:00'),
    field('agent_org', knobs.text('agent', 'Агентство «Новый адрес»')),
    field('agent_category', 'Агент'),
    field('agent_phone', '+7 900 000-00-01, +7 900 000-00-02'),
  ];
  const record = { id: 1, alias: externalObjectAlias, title: 'Квартира', application, fields };
  const cardModel = new ExternalObjectModel(record as never);
  return <ExternalObjectCardHeader model={new ExternalObjectCardHeaderModel({ cardModel, initData })} />;
});
