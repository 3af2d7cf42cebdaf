/*
 * Lays out the form for a new insurance on top of the shared creation options.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks, cardFields } from '../cardOptions';
import { creationOptions } from '../creationOptions';

/**
 * Shared by the client, broker and agent fields. `as const` keeps the exact component name as the
 * type instead of widening it to a string.
 */
const withActions = { component: 'WithActionRelationFieldComponent' } as const;

export const InsuranceCreationConfig: FormGeneratorConfig = {
  ...creationOptions,
  fields: cardBlocks(
    cardFields('client broker', withActions),
    [...cardFields('mortgage_lead'), ...cardFields('agent', withActions)],
    'for_bank insurance_company',
    'date_next_contact result_contacts',
    'type_insurance first_insurance',
  ),
};
