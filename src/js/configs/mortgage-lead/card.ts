/*
 * Lays out the card of a mortgage lead, whose fields are required and editable by default. Each
 * string names the fields of one block, separated by spaces, so moving an id to another string
 * moves the field. The note goes through cardFields because it alone needs a component of its own,
 * one that shows HTML.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks, cardFields, cardOptions } from '../cardOptions';

export const MortageLeadModelConfig: FormGeneratorConfig = {
  ...cardOptions({ required: true, editable: true }),
  fields: cardBlocks(
    'agent_by_customer lead_on_customer',
    'category_realty facility_readiness price_object',
    'size_credit credit_term interest_rate date_output_credit credit_output_bank',
    'date_next_contact result_contacts',
    cardFields('note', { component: 'HtmlTextComponent' }),
    'date_start_collect_doc who_has_doc_original full_doc',
    'type_service document date_render_paid revenue_paid_service',
    'lending_program sub_agent24 date_without_zemlar',
    'handed_agent',
    'reason_reject',
    'cnt_send_lead_to_bank date_first_send_to_bank',
    'cnt_approvals_bnk date_first_approval_bnk',
    'date_send_object date_approval_object date_deal',
    'is_credit_with_zemlar',
    'deal source_deal date_act',
    'source ad_channel',
    'date_handed_agent date_reject',
    'insurance_zemlar',
  ),
};
