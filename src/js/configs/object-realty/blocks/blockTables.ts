/*
 * Decides which groups of fields each kind of object shows, and in which block. A kind is a deal
 * with a category and, for flats on sale, a view; these are joined into a string key for the
 * realtyKinds map. Many tables start as a spread of another one and replace whole blocks, so an
 * edit to a base table reaches the kinds built on it. The common blocks are added when the map is
 * built, and the two functions at the end read from that map.
 */
import { ECategoryRealtyValues, EObjectRealtyTypeDealValues, EObjectRealtyViewObjectIds } from '../constants';
import type { EObjectRealtyBlockName } from './blockNames';

/** The groups of fields in each block of a form, by their external ids and in the order in which they are shown. */
export type RealtyBlocks = Readonly<Partial<Record<EObjectRealtyBlockName, readonly string[]>>>;

/**
 * Kept apart so that land can change the price group and still show the same commissions.
 */
const commissions = ['object_info_commission', 'object_info_commission_partner'];

/**
 * Each kind gets these blocks when realtyKinds is built. A kind's own block of the same name
 * replaces the common one whole, without merging the lists, which is how land gets its own prices.
 */
const lastBlocks = {
  media: [
    'object_info_images',
    'object_info_is_myself_photos',
    'object_info_planing',
    'description_composition',
  ],
  prices: ['object_info_price', ...commissions],
  more: ['object_info_draft_see_all', 'stop_fid_composition', 'date_activation_composition'],
};

/**
 * Also the base for new flats, which take aboutDeal from here unchanged.
 */
const flatSaleOld = {
  aboutObj: [
    'object_info_1',
    'flat_sell_object_info',
    'object_info_squared',
    'object_info_quality',
    'object_info_balconies',
    'object_info_location_flat',
    'object_info_apartments',
  ],
  aboutBuilding: [
    'object_info_building_material',
    'object_info_year_building',
    'object_info_heating',
    'object_info_quality_entrances',
    'object_info_elevators',
    'object_info_parking',
  ],
  aboutDeal: [
    'object_info_type_owner',
    'object_info_exists_encumbrances',
    'object_info_sale_by_contract',
    'object_info_mortgage_allowed',
    'object_info_type_sale',
    'object_info_type_exchange',
  ],
};

/**
 * Replaces two blocks whole, so a group added to aboutObj or aboutBuilding of old flats does not
 * appear here by itself.
 */
const flatSaleNew = {
  ...flatSaleOld,
  aboutObj: [
    'room_sale_new_object_info_1',
    'flat_sell_object_info',
    'object_info_squared',
    'object_info_quality',
    'object_info_balconies',
    'object_info_location_flat',
    'room_sale_new_object_info_apartments',
  ],
  aboutBuilding: [
    'room_sale_new_jk',
    'object_info_building_material',
    'flat_new_sell_object_info_year_building',
    'object_info_heating',
    'object_info_quality_entrances',
    'object_info_elevators',
    'object_info_parking',
  ],
};

/**
 * Base for other tables too: both room forms take aboutBuilding from it, and rentals of rooms and
 * houses take aboutDeal.
 */
const flatRent = {
  aboutObj: [
    'object_info_1',
    'object_info_2',
    'object_info_squared',
    'object_info_quality',
    'object_info_balconies',
    'object_info_location_flat',
    'house_rent_object_info_comfort_rent',
    'object_info_apartments',
  ],
  aboutBuilding: [
    'object_info_building_material',
    'object_info_year_building',
    'object_info_heating',
    'room_object_info_quality_entrances',
    'object_info_elevators',
    'object_info_parking',
  ],
  aboutDeal: [
    'room_rent_object_info_type_owner',
    'room_rent_object_info_exists_encumbrances',
    'room_rent_object_info_end_current_rent',
    'room_rent_deal_info_pledge_owner',
    'object_info_deal_pay_communal_payments',
    'object_info_deal_pay_tenants_composition',
    'room_rent_object_info_mortgage_allowed',
    'room_rent_object_info_type_sale',
  ],
};

/**
 * Built on the rental of flats, though it is a sale: just aboutBuilding is left from there, as the
 * other two blocks are replaced.
 */
const roomSale = {
  ...flatRent,
  aboutObj: [
    'object_info_1',
    'object_info_2',
    'room_object_info_3',
    'room_object_info_squared',
    'object_info_quality',
    'object_info_balconies',
    'room_object_info_location_flat',
    'room_object_info_apartments',
  ],
  aboutDeal: [
    'room_object_info_type_owner',
    'room_object_info_exists_encumbrances',
    'object_info_sale_by_contract',
    'object_info_mortgage_allowed',
    'object_info_type_sale',
  ],
};

/**
 * Differs from a flat in aboutObj alone.
 */
const roomRent = {
  ...flatRent,
  aboutObj: [
    'object_info_1',
    'object_info_2',
    'room_rent_object_info_squared',
    'object_info_quality',
    'object_info_balconies',
    'room_object_info_location_flat',
    'room_rent_object_info_apartments',
  ],
};

/**
 * The part of aboutHouse that sales and rentals share. Each form puts its own first group before
 * it.
 */
const houseItself = [
  'house_rent_object_info_year_building',
  'house_rent_object_info_cad_number',
  'house_rent_object_info_rooms',
  'object_info_squared',
  'object_info_heating',
  'house_rent_object_info_location_bathrooms',
  'object_info_balconies',
  'object_info_repairs',
];

/**
 * Houses for rent inherit aboutBuilding, so changes to the plot's groups show in both forms.
 */
const houseSale = {
  aboutHouse: ['house_object_info_1_sell_blocks', ...houseItself],
  // A house has its plot here, instead of a building.
  aboutBuilding: [
    'house_rent_site_info_comfort_rent',
    'house_rent_site_info_entrance_to_the_site',
    'house_rent_distance_to_city',
    'house_rent_cad_number_land',
  ],
  aboutDeal: [
    'room_object_info_type_owner',
    'house_sell_object_info_exists_encumbrances',
    'object_info_sale_by_contract',
    'house_sell_object_info_deal_maternal_capital',
    'object_info_type_sale',
  ],
};

/**
 * Adds the comfort group at the end of aboutHouse and uses the very list of deal groups that flats
 * for rent have.
 */
const houseRent = {
  ...houseSale,
  aboutHouse: ['house_object_info_1_rent_blocks', ...houseItself, 'house_rent_object_info_comfort_rent'],
  aboutDeal: flatRent.aboutDeal,
};

/**
 * Its prices block takes the place of the common one, with the price group for land first.
 */
const landSale = {
  aboutLand: [
    'house_rent_site_info_comfort_rent',
    'land_sell_site_info_entrance_to_the_site',
    'house_rent_distance_to_city',
    'house_rent_cad_number_land',
  ],
  aboutDeal: [
    'room_rent_object_info_type_owner',
    'room_rent_object_info_exists_encumbrances',
    'object_info_sale_by_contract',
    'land_sell_object_info_mortgage_allowed',
    'object_info_type_sale',
  ],
  prices: ['land_general_object_info_price', ...commissions],
};

/**
 * Keeps aboutLand and prices from the sale and replaces the deal groups.
 */
const landRent = {
  ...landSale,
  aboutDeal: [
    'room_rent_object_info_type_owner',
    'room_rent_object_info_exists_encumbrances',
    'room_rent_deal_info_pledge_owner',
    'object_info_deal_pay_communal_payments',
    'object_info_deal_pay_type_renting',
    'land_rent_online_selection',
    'room_rent_object_info_type_sale',
  ],
};

/**
 * Apart from aboutDeal, this is also the form of commercial rentals.
 */
const commercialSale = {
  aboutObj: [
    'commerce_object_info_1_sell_blocks',
    'garage_sell_object_info_squared',
    'commerce_object_info_enter_building',
    'commerce_object_info_commerce_equipment',
    'object_info_quality',
    'object_info_repairs',
  ],
  aboutBuilding: [
    'commerce_sell_object_info_building_material',
    'commerce_sell_object_info_year_building',
    'object_info_heating',
    'commerce_object_info_quality_entrances',
    'object_info_elevators',
    'commerce_sell_object_info_parking',
  ],
  aboutDeal: [
    'room_rent_object_info_type_owner',
    'commerce_sell_object_info_exists_encumbrances',
    'garage_sell_full_price_contract',
    'commerce_sell_object_info_mortgage_allowed',
    'room_rent_object_info_type_sale',
  ],
};

/**
 * The full price contract gives way to the pledge, the payments and the type of renting.
 */
const commercialRent = {
  ...commercialSale,
  aboutDeal: [
    'room_rent_object_info_type_owner',
    'room_rent_object_info_exists_encumbrances',
    'room_rent_deal_info_pledge_owner',
    'object_info_deal_pay_communal_payments',
    'object_info_deal_pay_type_renting',
    'commerce_rent_object_info_mortgage_allowed',
    'room_rent_object_info_type_sale',
  ],
};

/**
 * There is no aboutBuilding here, so getBlocks returns an empty list for that block of a garage.
 */
const garageSale = {
  aboutObj: [
    'garage_object_info_1_sell_blocks',
    'garage_sell_object_info_squared',
    'garage_object_info_equipment',
    'room_rent_object_info_cad_number_land',
  ],
  aboutDeal: [
    'room_rent_object_info_type_owner',
    'room_rent_object_info_exists_encumbrances',
    'garage_sell_full_price_contract',
    'room_rent_object_info_mortgage_allowed',
    'room_rent_object_info_type_sale',
  ],
};

/**
 * Drops the full price contract of the sale and adds the pledge and the communal payments.
 */
const garageRent = {
  ...garageSale,
  aboutDeal: [
    'room_rent_object_info_type_owner',
    'room_rent_object_info_exists_encumbrances',
    'room_rent_deal_info_pledge_owner',
    'object_info_deal_pay_communal_payments',
    'room_rent_object_info_mortgage_allowed',
    'room_rent_object_info_type_sale',
  ],
};

/** Joins values to a key. A missing value becomes "undefined". */
export const stringConcatenation = (separator: string, ...values: unknown[]) =>
  values.map(String).join(separator);

/**
 * Each part is turned into a string, so the number 1 and the string "1" give the same key.
 */
type KeyPart = number | string | undefined;

/** The key of an object's form. Only flats for sale have a view in it. */
export const realtyTemplateKey = (deal?: KeyPart, category?: KeyPart, view?: KeyPart) =>
  stringConcatenation('&', deal, category, view);

interface RealtyKind {
  deal: EObjectRealtyTypeDealValues;
  category: ECategoryRealtyValues;
  /**
   * Must be set for flats on sale and left out for the rest. Without it a key ends in "undefined":
   * deal 1 and category 2 give "1&2&undefined". Passing a view for a room would therefore find no
   * form.
   */
  view?: EObjectRealtyViewObjectIds;
  /**
   * In the list below these are the kind's own blocks. The entries of realtyKinds hold them laid
   * over the common ones.
   */
  blocks: RealtyBlocks;
}

const { Sale, Rent } = EObjectRealtyTypeDealValues;
const { Flat, Room, House, Land, Commercial, Garage } = ECategoryRealtyValues;

/**
 * The order does not matter, but each set of deal, category and view must be unique, since a later
 * entry would silently replace an earlier one in the map.
 */
const kinds: RealtyKind[] = [
  { deal: Sale, category: Flat, view: EObjectRealtyViewObjectIds.new, blocks: flatSaleNew },
  { deal: Sale, category: Flat, view: EObjectRealtyViewObjectIds.old, blocks: flatSaleOld },
  { deal: Sale, category: Room, blocks: roomSale },
  { deal: Sale, category: House, blocks: houseSale },
  { deal: Sale, category: Land, blocks: landSale },
  { deal: Sale, category: Commercial, blocks: commercialSale },
  { deal: Sale, category: Garage, blocks: garageSale },
  { deal: Rent, category: Flat, blocks: flatRent },
  { deal: Rent, category: Room, blocks: roomRent },
  { deal: Rent, category: House, blocks: houseRent },
  { deal: Rent, category: Land, blocks: landRent },
  { deal: Rent, category: Commercial, blocks: commercialRent },
  { deal: Rent, category: Garage, blocks: garageRent },
];

/** Every kind of object that has a form, by its template key. */
export const realtyKinds: ReadonlyMap<string, RealtyKind> = new Map(
  kinds.map((kind) => [
    realtyTemplateKey(kind.deal, kind.category, kind.view),
    { ...kind, blocks: { ...lastBlocks, ...kind.blocks } },
  ]),
);

/**
 * Gives undefined when the kind has no form, for example for a flat on sale without its view.
 */
export const getBlocksWithoutType = (
  deal: KeyPart,
  category: KeyPart,
  view?: KeyPart,
): RealtyBlocks | undefined => realtyKinds.get(realtyTemplateKey(deal, category, view))?.blocks;

/**
 * An unknown kind and a block that the kind lacks both give an empty list. Use
 * getBlocksWithoutType to tell them apart. The result is the table's own array, not a copy, and
 * several kinds may share it, so it must not be changed.
 */
export const getBlocks = (
  deal: KeyPart,
  category: KeyPart,
  view: KeyPart,
  name: EObjectRealtyBlockName,
): readonly string[] => getBlocksWithoutType(deal, category, view)?.[name] ?? [];
