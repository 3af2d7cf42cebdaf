/*
 * Lays out the form that creates a mortgage lead; each string names the fields of one block,
 * separated by spaces.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks } from '../cardOptions';
import { creationOptions } from '../creationOptions';

export const MortageLeadCreationConfig: FormGeneratorConfig = {
  ...creationOptions,
  fields: cardBlocks(
    'client broker',
    'agent_by_customer lead_on_customer',
    'category_realty facility_readiness price_object',
    'is_agent',
    'note',
  ),
};
