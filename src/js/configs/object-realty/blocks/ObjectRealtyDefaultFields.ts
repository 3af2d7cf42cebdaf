/*
 * Declares groups of form fields, each with an external id, a component for each field and
 * sometimes a title, and joins them into one flat list. The table names tell where a group was
 * declared, not where it is shown: the lists of ids in blockTables place groups in forms, and they
 * often take them from the table of another kind. Renaming an external id therefore means changing
 * it there too. A group held in a constant gets into the joined list several times, but as the
 * same object, so its entries cannot differ.
 */
import type { BlockConfigItem } from '@/eav/forms';
import { floating, pair, shownAs, stacked } from '../../blockEntries';

/**
 * The component belongs to the group and not to the field, so one field can have different inputs.
 * For example, quality_bathrooms is a category in the house group and a number in
 * object_info_quality.
 */
const { boolean, category, date, money, number, relation, text, yesNoSheet } = floating;

// Groups that are used in several tables.
const typeOwner = stacked(
  'room_rent_object_info_type_owner',
  { foundation_ownership: category, quality_owners: number },
  'О сделке',
);
/**
 * Land and garage sales list this id too, despite its prefix. Rooms for sale have a fuller group
 * with per_planing and agree_neighbors.
 */
const existsEncumbrances = stacked(
  'room_rent_object_info_exists_encumbrances',
  { exists_encumbrances: category },
  'О сделке',
);
/**
 * The garage and commerce tables hold it as well, but in blockTables just the rentals of flats,
 * rooms and houses list its id.
 */
const endCurrentRent = stacked(
  'room_rent_object_info_end_current_rent',
  { end_current_rent: date },
  'О сделке',
);
/**
 * Has no mortgage_allowed field, whatever its id says. Forms that need that field list another
 * group, such as object_info_mortgage_allowed.
 */
const mortgageAllowed = stacked(
  'room_rent_object_info_mortgage_allowed',
  { keys_at_agent: boolean, online_selection: boolean },
  'О сделке',
);
/**
 * Each rental form lists this group and no sale does. Here communal_payments is a number, while
 * pay_communal_payments in the commerce table is a separate field with a choice.
 */
const pledgeOwner = stacked(
  'room_rent_deal_info_pledge_owner',
  { pledge_owner: number, communal_payments: number },
  'О сделке',
);
/**
 * Shown in rentals of flats, rooms and houses, which share one list of deal groups.
 */
const tenantsComposition = stacked(
  'object_info_deal_pay_tenants_composition',
  { tenants_composition: category },
  'О сделке',
);
/**
 * Holds the extra conditions only. The type_sale field itself is in object_info_type_sale.
 */
const typeSale = stacked('room_rent_object_info_type_sale', { addition_condition: text }, 'О сделке');
/**
 * Commercial forms use this group as well as garages, for sale and for rent alike.
 */
const squared = stacked('garage_sell_object_info_squared', { total_area: number, height_ceiling: number });
/**
 * Land and commercial rentals list this group, so a change made for one shows in the other.
 */
const typeRenting = stacked('object_info_deal_pay_type_renting', {
  type_renting: category,
  taxation: category,
});

/**
 * The three groups whose ids start with room_sale_new are listed by the form of new flats for
 * sale, not by that of rooms. The owners' group, room_object_info_type_owner, also serves houses
 * for sale.
 */
const room_sale_blocks = [
  stacked('room_object_info_3', { room_in_sale: number, size_share: text }, 'Об объекте'),
  stacked('room_sale_new_jk', { jk: relation, real_dev: relation }, 'Об объекте'),
  stacked('room_object_info_squared', {
    total_area: number,
    sq_kitchen: number,
    total_area_in_block: text,
    height_ceiling: number,
  }),
  stacked('room_object_info_apartments', { apartments: boolean }),
  stacked('room_object_info_quality_entrances', { number_storeys: number, quality_entrances: number }),
  stacked(
    'room_object_info_type_owner',
    { foundation_ownership: category, year_owner: category, quality_owners: number, minor_owners: boolean },
    'О сделке',
  ),
  stacked(
    'room_object_info_exists_encumbrances',
    { exists_encumbrances: category, per_planing: category, agree_neighbors: category },
    'О сделке',
  ),
  stacked(
    'room_sale_new_object_info_1',
    { entrance: number, floor: number, number_flat_floor: number, number_flat: text, cad_number: text },
    'Об объекте',
  ),
  stacked('room_sale_new_object_info_apartments', {
    apartments: boolean,
    multi_level_flat: boolean,
    is_module_sn_24: boolean,
  }),
];

/**
 * The repairs field is in two groups here. Rooms get it through room_object_info_location_flat,
 * while houses and commercial objects list object_info_repairs, so no form asks for it twice.
 */
const room_rent_blocks = [
  stacked('room_rent_object_info_apartments', { comfort_rent: category }, 'Об объекте'),
  stacked('object_info_repairs', { repairs: category }, 'Об объекте'),
  stacked('room_rent_object_info_squared', {
    total_area: number,
    sq_kitchen: number,
    total_area_in_block: text,
    height_ceiling: number,
  }),
  shownAs('location_flat', yesNoSheet),
  stacked('room_object_info_location_flat', {
    location_flat: yesNoSheet,
    windows_output: category,
    repairs: category,
  }),
  stacked('room_rent_object_info_quality_entrances', { quality_entrances: number, number_storeys: number }),
  typeOwner,
  existsEncumbrances,
  endCurrentRent,
  mortgageAllowed,
  pledgeOwner,
  tenantsComposition,
  typeSale,
];

/**
 * The cadastral number of the land has its own group here, and houses and plots use
 * house_rent_cad_number_land for the same field. Commercial sales also list
 * garage_sell_full_price_contract.
 */
const garage_sell_blocks = [
  stacked(
    'garage_object_info_1_sell_blocks',
    { type_garage: category, status_garage: category, material_roof: category },
    'Об объекте',
  ),
  shownAs('total_area', number),
  squared,
  stacked('garage_object_info_equipment', { equipment: category }),
  stacked('room_rent_object_info_cad_number_land', { cad_number_land: text }),
  typeOwner,
  existsEncumbrances,
  endCurrentRent,
  stacked('garage_sell_full_price_contract', { full_price_contract: boolean }),
  mortgageAllowed,
  pledgeOwner,
  tenantsComposition,
  typeSale,
];

/**
 * The group object_info_deal_pay_communal_payments is declared just here, yet every rental form
 * lists it, flats included. Removing it with the commerce groups would take it from all of them.
 */
const commerce_sell_blocks = [
  stacked(
    'commerce_object_info_1_sell_blocks',
    { type_commercial_object: category, floor: number, cad_number: text },
    'Об объекте',
  ),
  shownAs('total_area', number),
  squared,
  stacked('commerce_object_info_enter_building', { enter_building: category, access_in_building: category }),
  stacked('commerce_object_info_commerce_equipment', {
    commerce_equipment: category,
    electric_power: number,
  }),
  stacked('commerce_object_info_quality_entrances', { number_storeys: number }),
  stacked(
    'commerce_sell_object_info_building_material',
    { type_commercial_builder: category, building_material: category, material_roof: category },
    'О здании',
  ),
  typeOwner,
  stacked(
    'commerce_sell_object_info_exists_encumbrances',
    { exists_encumbrances: category, per_planing: category },
    'О сделке',
  ),
  endCurrentRent,
  stacked(
    'commerce_sell_object_info_mortgage_allowed',
    { premises_busy: boolean, keys_at_agent: boolean, online_selection: boolean },
    'О сделке',
  ),
  stacked(
    'object_info_deal_pay_communal_payments',
    { pay_communal_payments: yesNoSheet, who_is_pay_commission: yesNoSheet },
    'О сделке',
  ),
  tenantsComposition,
  stacked('commerce_sell_object_info_year_building', { year_building: number }),
  stacked('commerce_sell_object_info_parking', { parking: category, sq_plot: number }),
  typeRenting,
  typeSale,
];

/**
 * Differs from the sale group in having no keys_at_agent. The other groups of a commercial rental
 * come from the tables above.
 */
const commerce_rent_blocks = [
  typeRenting,
  stacked(
    'commerce_rent_object_info_mortgage_allowed',
    { premises_busy: boolean, online_selection: boolean },
    'О сделке',
  ),
];

/**
 * Most of these groups serve houses for sale too, and land forms take the site, distance and
 * cadastral number groups from here. Check both before changing a field for rentals.
 */
const house_rent_blocks = [
  stacked(
    'house_object_info_1_rent_blocks',
    { type_house: category, building_material: number, floor_material: category, material_roof: category },
    'О доме',
  ),
  stacked(
    'house_rent_object_info_year_building',
    { year_building: number, number_storeys: number },
    'О доме',
  ),
  stacked('house_rent_object_info_cad_number', { cad_number: text }),
  stacked('house_rent_object_info_rooms', { rooms: category }),
  stacked('house_rent_object_info_location_bathrooms', {
    quality_combo_bhr: category,
    quality_bathrooms: category,
    location_bathrooms: category,
  }),
  stacked('house_rent_object_info_comfort_rent', { comfort_rent: category }),
  stacked('house_rent_site_info_comfort_rent', { sq_plot: number, status_plot: category }, 'Об участке'),
  stacked(
    'house_rent_site_info_entrance_to_the_site',
    { entrance_to_the_site: category, land_improvement: category, communication_plot: category },
    'Об участке',
  ),
  stacked('house_rent_distance_to_city', { distance_to_city: number }, 'Об участке'),
  stacked('house_rent_cad_number_land', { cad_number_land: text }, 'Об участке'),
];

/**
 * The first group repeats the rental one and adds suitable_for_year_living, so a field meant for
 * both forms has to be added to both groups.
 */
const house_sell_blocks = [
  stacked(
    'house_object_info_1_sell_blocks',
    {
      type_house: category,
      building_material: number,
      floor_material: category,
      material_roof: category,
      suitable_for_year_living: boolean,
    },
    'О доме',
  ),
  stacked(
    'house_sell_object_info_deal_maternal_capital',
    {
      maternal_capital: boolean,
      mortgage_allowed: boolean,
      keys_at_agent: boolean,
      online_selection: boolean,
    },
    'О доме',
  ),
  stacked(
    'house_sell_object_info_exists_encumbrances',
    { exists_encumbrances: category, per_planing: category },
    'О сделке',
  ),
];

/**
 * Land is priced with price_hundred where the general price group has price_quad_meter. Both land
 * forms put this pair in place of object_info_price.
 */
const land_sell_blocks = [
  stacked(
    'land_sell_site_info_entrance_to_the_site',
    { entrance_to_the_site: category, communication_plot: category },
    'Об участке',
  ),
  pair('land_general_object_info_price', { price: money, price_hundred: money }, 'Цена и вал'),
  stacked(
    'land_sell_object_info_mortgage_allowed',
    { mortgage_allowed: boolean, online_selection: boolean },
    'О сделке',
  ),
];

/**
 * A plot for rent needs online_selection without the mortgage_allowed field that the sale group
 * puts beside it.
 */
const land_rent_blocks = [stacked('land_rent_online_selection', { online_selection: boolean }, 'Об участке')];

/**
 * The first group adds house_leased to the fields of object_info_year_building and is for new
 * flats. The second is listed for new and old flats alike.
 */
const flat_new_sell_blocks = [
  stacked('flat_new_sell_object_info_year_building', {
    year_building: number,
    falls_into_renovation: boolean,
    house_leased: boolean,
  }),
  stacked('flat_sell_object_info', { rooms: category, rooms_isolated: boolean }),
];

/**
 * Groups that only some kinds of object need. Any kind can use the groups of all tables: blocks pick them
 * from the whole list by their external ids.
 */
export const ObjectRealtyDefaultFields: readonly BlockConfigItem[] = [
  ...room_sale_blocks,
  ...room_rent_blocks,
  ...garage_sell_blocks,
  ...commerce_sell_blocks,
  ...commerce_rent_blocks,
  ...house_rent_blocks,
  ...house_sell_blocks,
  ...land_sell_blocks,
  ...land_rent_blocks,
  ...flat_new_sell_blocks,
];
