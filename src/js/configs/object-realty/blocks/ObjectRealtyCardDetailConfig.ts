/*
 * Builds the settings of an object's card by taking the common cardOptions and then setting its
 * own keys over them. The fields go to cardBlocks as a series of arguments: the two shared lists
 * of groups first, then entries with a view of their own and plain strings of ids separated by
 * spaces. Service fields are kept apart in a map, so that one can be found by its external id.
 * ForcedAppearance is taken from the creation form, so a change there also reaches this card.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { ColorTheme } from '@/theme';
import { asNote, asRecords, cardBlocks, cardFields, cardOptions } from '../../cardOptions';
import { creationOptions } from '../../creationOptions';
import { ObjectRealtyDefaultFields } from './ObjectRealtyDefaultFields';
import { ObjectRealtyGeneralFields } from './ObjectRealtyGeneralFields';

/**
 * Gives one and the same component to all the ids in the string. The last three lists of fields go
 * through it, so changing the component here changes them together.
 */
const asLines = (ids: string) => cardFields(ids, { component: 'InformationString' });

/**
 * The ids are one string joined from pieces, and each piece except the last must end with a space.
 * Without it, percent_changed_price and is_exclusive would fuse into one unknown id. In the map
 * built from this list, a repeated id would keep just its last entry.
 */
const serviceFields = cardFields(
  'date_refresh date_first_activate date_update_price sum_changed_price percent_changed_price ' +
    'is_exclusive date_sign_exclusive is_legal_inspection is_competitor date_create_competitor ' +
    'count_call_by_obj date_last_call in_selection_cnt date_last_selection date_attachment date_deal ' +
    'date_reject date_reject_deal d_last_success_moder d_last_failed_moder is_advertise ' +
    'day_to_deal_reject kicker',
);

/** The fields of an object's card and their views. The store arranges them by the kind of object. */
export const ObjectRealtyCardDetailConfig: FormGeneratorConfig = {
  ...cardOptions(),
  ForcedAppearance: creationOptions.ForcedAppearance,
  needToCheckBeforeEditRequiredBeforeUpdate: false,
  serviceFields: new Map(serviceFields.map((entry) => [entry.external_id, entry])),
  fields: cardBlocks(
    [...ObjectRealtyDefaultFields],
    [...ObjectRealtyGeneralFields],
    cardFields('answerable', {
      ...asRecords,
      appearance: { size: 'large', containerStyle: { backgroundColor: ColorTheme.WHITE } },
    }),
    // The card shows the address from the record. The field is for a refused moderation that asks for it.
    'bid address',
    cardFields('description', { ...asNote, appearance: { placeholder: 'Описания пока нет' } }),
    'category_realty type_deal view_object rooms living_area sq_kitchen location_flat sq_rooms ' +
      'windows_output quality_bathrooms quality_combo_bhr repairs balconies loggias apartments ' +
      'multi_level_flat is_module_sn_24 rooms_isolated has_private_parking type_room size_share ' +
      'room_in_sale total_area_in_block quality_in_block comfort_rent distance_to_city type_house ' +
      'land_improvement entrance_to_the_site maternal_capital location_bathrooms sq_plot ' +
      'status_plot communication_plot',
    asLines(
      'jk new-builder real_dev year_building house_leased number_storeys building_material ' +
        'elevators floor_material parking heating falls_into_renovation floors is_myself_photos ' +
        'online_selection cad_number type_commercial_builder material_roof type_garage total_area ' +
        'status_garage height_ceiling equipment',
    ),
    asLines(
      'type_owner type_sale foundation_ownership sale_by_contract full_price_contract year_owner ' +
        'per_planing quality_owners keys_at_agent minor_owners exists_encumbrances ' +
        'addition_condition end_current_rent pledge_owner communal_payments pay_communal_payments ' +
        'who_is_pay_commission tenants_composition agree_neighbors premises_busy type_renting ' +
        'taxation',
    ),
    asLines(
      'stop_fid is_public_attached is_technical_object activation reason_reject comment_reject ' +
        'fio_owner paid_services cian_bet',
    ),
  ),
};
