import type { MultipleTemplatesConfig } from '@/eav/forms';
import { idSet } from '../../cardOptions';
import { ECategoryRealtyValues, EObjectRealtyTypeDealValues } from '../constants';

const { Sale, Rent } = EObjectRealtyTypeDealValues;
const { Flat, Room, House, Land, Commercial, Garage } = ECategoryRealtyValues;

const key = (deal: EObjectRealtyTypeDealValues, category: ECategoryRealtyValues) => `${deal}&${category}`;

const termsOfLease = idSet('type_renting taxation');

/** The visible fields for each deal type and category, and the platform's template for them. */
export const visibleFields: MultipleTemplatesConfig = {
  always_visible_fields: idSet('answerable bid category_realty type_deal'),
  default_visible_fields: idSet(
    'price rotate_photo commission commission_percent commission_partner ' +
      'commission_partner_per images is_myself_photos description video online_selection ' +
      'address cad_number foundation_ownership quality_owners exists_encumbrances ' +
      'addition_condition activation stop_fid is_public_attached is_technical_object ' +
      'reason_reject comment_reject date_reject date_refresh date_first_activate ' +
      'date_update_price sum_changed_price percent_changed_price is_exclusive ' +
      'date_sign_exclusive is_legal_inspection is_competitor date_create_competitor ' +
      'count_call_by_obj date_last_call in_selection_cnt date_last_selection date_attachment ' +
      'date_deal date_reject_deal d_last_success_moder d_last_failed_moder is_advertise ' +
      'is_module_sn_24 status_id kicker draft_see_all adv_title fio_owner',
  ),
  type_deal_fields: new Map([
    [Rent, idSet('communal_payments pay_communal_payments who_is_pay_commission pledge_owner')],
  ]),
  category_realty_fields: new Map([
    [
      Flat,
      idSet(
        'living_area quality_entrances entrance location_flat falls_into_renovation ' +
          'windows_output apartments elevators floor parking floor_material rooms sq_kitchen ' +
          'sq_rooms balconies loggias heating number_storeys year_building quality_bathrooms ' +
          'quality_combo_bhr building_material planing repairs keys_at_agent height_ceiling ' +
          'total_area price_quad_meter number_flat multi_level_flat rooms_isolated ' +
          'has_private_parking',
      ),
    ],
    [
      Room,
      idSet(
        'quality_entrances entrance location_flat falls_into_renovation windows_output apartments ' +
          'elevators floor parking floor_material rooms sq_kitchen sq_rooms balconies loggias ' +
          'heating number_storeys year_building quality_bathrooms quality_combo_bhr ' +
          'building_material planing repairs keys_at_agent height_ceiling total_area ' +
          'price_quad_meter type_room number_flat total_area_in_block quality_in_block',
      ),
    ],
    [
      House,
      idSet(
        'living_area floor_material rooms sq_kitchen sq_rooms balconies loggias heating ' +
          'number_storeys year_building quality_bathrooms quality_combo_bhr building_material ' +
          'material_roof planing repairs keys_at_agent height_ceiling total_area price_quad_meter ' +
          'type_house location_bathrooms land_improvement distance_to_city status_plot sq_plot ' +
          'communication_plot',
      ),
    ],
    [
      Land,
      idSet('price_hundred communication_plot distance_to_city status_plot sq_plot entrance_to_the_site'),
    ],
    [
      Commercial,
      idSet(
        'type_commercial_builder type_commercial_object electric_power enter_building ' +
          'access_in_building premises_busy commerce_equipment elevators floor parking heating ' +
          'number_storeys year_building quality_bathrooms quality_combo_bhr building_material ' +
          'material_roof planing repairs keys_at_agent height_ceiling total_area price_quad_meter ' +
          'sq_plot',
      ),
    ],
    [
      Garage,
      idSet(
        'type_garage equipment status_garage height_ceiling keys_at_agent total_area ' +
          'price_quad_meter material_roof',
      ),
    ],
  ]),
  type_deal_category_objects_fields: new Map([
    [
      key(Sale, Flat),
      idSet(
        'builder jk real_dev view_object house_leased type_owner per_planing type_sale ' +
          'sale_by_contract year_owner minor_owners number_flat_floor type_exchange pay_exchange ' +
          'exchange_on_rooms',
      ),
    ],
    [key(Rent, Flat), idSet('comfort_rent end_current_rent tenants_composition')],
    [
      key(Sale, Room),
      idSet(
        'room_in_sale size_share agree_neighbors per_planing type_sale sale_by_contract ' +
          'year_owner minor_owners',
      ),
    ],
    [
      key(Rent, Room),
      idSet(
        'room_in_sale size_share agree_neighbors per_planing type_sale sale_by_contract ' +
          // The field for sales is another one, "minor_owners".
          'year_owner minor_owner',
      ),
    ],
    [
      key(Sale, House),
      idSet(
        'cad_number_land per_planing type_sale sale_by_contract year_owner minor_owners ' +
          'entrance_to_the_site maternal_capital',
      ),
    ],
    [key(Sale, Land), idSet('type_sale sale_by_contract')],
    [key(Sale, Commercial), idSet('per_planing')],
    [key(Rent, House), termsOfLease],
    [key(Rent, Land), termsOfLease],
    [key(Rent, Commercial), termsOfLease],
  ]),
  type_deal_category_objects_template_id: new Map([
    [key(Sale, Flat), 121],
    [key(Rent, Flat), 122],
    [key(Sale, Room), 123],
    [key(Rent, Room), 124],
    [key(Sale, House), 125],
    [key(Rent, House), 126],
    [key(Sale, Land), 128],
    [key(Rent, Land), 210],
    [key(Sale, Commercial), 129],
    [key(Rent, Commercial), 130],
    [key(Sale, Garage), 146],
    [key(Rent, Garage), 145],
  ]),
};
