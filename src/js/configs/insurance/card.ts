/*
 * Describes the card of an insurance, from the people involved to the act and its payment, each
 * argument of `cardBlocks` being one block.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks, cardFields, cardOptions } from '../cardOptions';

/**
 * The second block is joined from two calls because the agent uses the component with actions
 * while the mortgage lead keeps the default one.
 */
export const InsuranceModelConfig: FormGeneratorConfig = {
  ...cardOptions({ required: true, editable: true }),
  fields: cardBlocks(
    cardFields('client broker', { component: 'WithActionRelationFieldComponent' }),
    [
      ...cardFields('mortgage_lead'),
      ...cardFields('agent', { component: 'WithActionRelationFieldComponent' }),
    ],
    'date_next_contact result_contacts',
    'date_policy_insurance number_contract insurance_sum insurance_premium cv_is_percent cv_is_rub',
    'for_bank insurance_company',
    'type_insurance first_insurance',
    'date_transfer_document date_akt',
    'date_prolongation reason_reject_prolong',
    'sub_agent_sn24',
    'reason_reject',
    'group_users',
    'act date_payment',
  ),
};
