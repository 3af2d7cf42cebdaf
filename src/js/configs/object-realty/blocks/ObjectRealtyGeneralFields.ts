/*
 * Lists the common groups of an object's form together with views of single fields, in one flat
 * array whose entries are known by their external ids. Entries made by stacked or pair are groups,
 * and blockTables places them in forms by id. Entries made by shownAs carry a field's own id and
 * say how that field looks. The two work together where a group names its fields in a plain
 * string: stop_fid_composition only names stop_fid, and the component for it stands in the shownAs
 * entry.
 */
import type { BlockConfigItem } from '@/eav/forms';
import { floating, pair, shownAs, stacked } from '../../blockEntries';

/**
 * These are the components that the entries below refer to. The views of view_object and
 * new-builder are given by component name instead, as they are not among the ones taken from
 * floating.
 */
const { boolean, category, date, image, money, number, relation, text, yesNoSheet } = floating;

/**
 * Serves as both the placeholder and the header of number_storeys, so the two cannot drift apart.
 * The group that uses it writes out its fields by hand, because the short form maps a field to a
 * component and leaves no room for an appearance. Its own fields key must stay after the spread of
 * stacked, or a list from there would replace it.
 */
const STOREYS = 'Этажей в доме';

/** The groups of most kinds of object. Forms add them after the default fields, so these views win. */
export const ObjectRealtyGeneralFields: readonly BlockConfigItem[] = [
  stacked(
    'object_info_1',
    { entrance: number, floor: number, number_flat: text, cad_number: text },
    'Об объекте',
  ),
  shownAs('total_area', number),
  stacked('object_info_squared', {
    total_area: number,
    living_area: number,
    sq_rooms: text,
    sq_kitchen: number,
    height_ceiling: number,
  }),
  stacked('object_info_quality', { quality_bathrooms: number, quality_combo_bhr: number }),
  stacked('object_info_balconies', { balconies: number, loggias: number }),
  stacked('object_info_location_flat', {
    location_flat: yesNoSheet,
    windows_output: category,
    repairs: category,
    has_private_parking: category,
  }),
  stacked('object_info_apartments', { apartments: boolean, multi_level_flat: boolean }),
  stacked(
    'object_info_building_material',
    { building_material: category, floor_material: category },
    'О здании',
  ),
  stacked('object_info_year_building', { year_building: number, falls_into_renovation: boolean }),
  stacked('object_info_heating', { heating: category }),
  {
    ...stacked('object_info_quality_entrances', ''),
    fields: [
      {
        external_id: 'number_storeys',
        component: number,
        appearance: { placeholder: STOREYS, header: { title: { text: STOREYS } } },
      },
      shownAs('quality_entrances', number),
    ],
  },
  stacked('object_info_elevators', { elevators: category }),
  stacked('object_info_parking', { parking: category }),
  stacked('object_info_2', { rooms: category, type_room: category }),
  pair('object_info_3', { number_storeys: number, height_ceiling: number }),
  stacked(
    'object_info_type_owner',
    {
      type_owner: category,
      foundation_ownership: category,
      year_owner: category,
      quality_owners: number,
      minor_owners: boolean,
    },
    'О сделке',
  ),
  stacked(
    'object_info_exists_encumbrances',
    { exists_encumbrances: category, per_planing: category },
    'О сделке',
  ),
  stacked(
    'object_info_sale_by_contract',
    { sale_by_contract: category, full_price_contract: boolean },
    'О сделке',
  ),
  stacked('description_composition', 'description video'),
  stacked(
    'object_info_mortgage_allowed',
    { mortgage_allowed: boolean, keys_at_agent: boolean, online_selection: boolean },
    'О сделке',
  ),
  stacked('description_composition', 'description video'),
  stacked('object_info_type_sale', { type_sale: category, addition_condition: text }, 'О сделке'),
  stacked(
    'object_info_type_exchange',
    { type_exchange: category, exchange_on_rooms: category, pay_exchange: money },
    'О сделке',
  ),
  shownAs('images', image, 'Добавить фото'),
  stacked('object_info_images', { images: image }, 'Медиа'),
  shownAs('planing', image, 'Добавить планировку'),
  stacked('object_info_planing', { planing: image }, 'Медиа'),
  stacked('object_info_is_myself_photos', { is_myself_photos: boolean, rotate_photo: boolean }, 'Медиа'),
  shownAs('video', text, 'Видео (ссылка на YouTube)'),
  shownAs('description', text),
  pair('object_info_price', { price: money, price_quad_meter: money }, 'Цена и вал'),
  pair('object_info_commission', { commission: number, commission_percent: number }, 'Цена и вал'),
  pair(
    'object_info_commission_partner',
    { commission_partner: money, commission_partner_per: number },
    'Цена и вал',
  ),
  stacked(
    'object_info_draft_see_all',
    { draft_see_all: boolean, is_technical_object: boolean, is_public_attached: boolean },
    'Дополнительно',
  ),
  shownAs('stop_fid', relation),
  stacked('stop_fid_composition', 'stop_fid'),
  shownAs('date_activation_to', date),
  stacked('date_activation_composition', 'date_activation_to'),
  shownAs('view_object', 'StepStaticRelationComponent'),
  { ...shownAs('new-builder', 'StepWithoutCreateRelationComponent'), appearance: { placeholder: 'Поиск' } },
];
