import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks, cardFields, idSet } from '../../cardOptions';
import { creationOptions } from '../../creationOptions';
import { visibleFields } from './visibleFields';

/** An object on one page. A field in two rows is shown in the later one. */
export const ObjectRealtyCreationConfig: FormGeneratorConfig = {
  ...creationOptions,
  searchType: 'search',
  fieldsWithoutCheckingDisabledProperty: idSet('house_leased jk real_dev'),
  multipleConfig: visibleFields,
  fields: cardBlocks(
    'answerable bid',
    cardFields('category_realty type_deal', { component: 'StaticRelationComponent' }),
    'price price_quad_meter price_hundred commission commission_percent commission_partner ' +
      'commission_partner_per view_object new-builder',
    'address',
    [
      ...cardFields('description images is_myself_photos online_selection'),
      {
        external_id: 'rotate_photo',
        appearance: { hint: 'Если включено - первые три фото будут меняться каждые 10 дней' },
      },
      { external_id: 'video' },
    ],
    'communal_payments pay_communal_payments who_is_pay_commission pledge_owner',
    'activation draft_see_all is_technical_object is_public_attached stop_fid',
    'type_owner foundation_ownership quality_owners year_owner minor_owners keys_at_agent ' +
      'exists_encumbrances per_planing type_sale sale_by_contract addition_condition type_exchange ' +
      'pay_exchange exchange_on_rooms',
    'is_myself_photos online_selection cad_number view_object rooms total_area living_area sq_kitchen ' +
      'location_flat sq_rooms windows_output height_ceiling quality_bathrooms quality_combo_bhr repairs ' +
      'balconies loggias apartments multi_level_flat is_module_sn_24 rooms_isolated',
    'has_private_parking type_room size_share room_in_sale total_area_in_block quality_in_block ' +
      'comfort_rent distance_to_city type_house year_building number_storeys building_material ' +
      'material_roof floor_material heating land_improvement entrance_to_the_site maternal_capital ' +
      'location_bathrooms sq_plot status_plot communication_plot type_garage status_garage equipment',
  ),
};
