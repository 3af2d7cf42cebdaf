import { cardBlocks } from '@/configs/cardOptions';
import { creationOptions } from '@/configs/creationOptions';
import type { FormGeneratorConfig } from '@/eav/forms';
import { creationScreen } from '@/pages/entities/creationScreen';

const NewBuildingCreationConfig: FormGeneratorConfig = {
  ...creationOptions,
  fields: cardBlocks(
    'head_module real_dev',
    'jk corps year_building ddu_date',
    'house_leased',
    'percent_completed desc_completed',
    'desc_booking',
    'selection_possible',
    'selection_condition',
    'stock',
    'desc_stock',
    'payment_term',
    'payment_term_cond',
    'add_cost',
    'desc_cost',
    'is_active is_schema_flat date_from',
    'images',
    'address',
    'building_material floor_material heating parking number_storeys quality_entrances elevators description',
    'address_text avito_id cian_id yandex_id zemlar_id nmarket_id trend_id',
    'is_advertise',
    'additional_description',
  ),
};

export default creationScreen({
  title: 'Создать новостройку',
  formGeneratorConfig: NewBuildingCreationConfig,
});
