/*
 * Lays out the card of a new building as eight blocks of one field each, with the default card
 * options.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks, cardOptions } from '../cardOptions';

export const NewBuildingModelConfig: FormGeneratorConfig = {
  ...cardOptions(),
  fields: cardBlocks(
    'head_module',
    'description',
    'desc_stock',
    'payment_term_cond',
    'desc_booking',
    'selection_condition',
    'desc_completed',
    'desc_cost',
  ),
};
