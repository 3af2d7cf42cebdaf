/*
 * Describes the card of an expertise, each argument of `cardBlocks` being one block of fields in
 * the order shown.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks, cardOptions } from '../cardOptions';
import { creationOptions } from '../creationOptions';

/**
 * The spread comes first, so the default items of the creation form and the text options given
 * here win over the shared card options.
 */
export const ExpertiseModelConfig: FormGeneratorConfig = {
  ...cardOptions({ required: true, editable: true }),
  defaultSectionItems: creationOptions.defaultSectionItems,
  textOptions: { checkRange: true, range: false },
  fields: cardBlocks(
    'lawyer object',
    'agent',
    'contracts',
    'lead',
    'startWorkDate',
    'lawAddress',
    'lawIsPassportFail lawIsFinancialMonitoring lawIsProhibition lawIsOwnerBankrupt lawIsEnforcement lawIsOwnerSuing lawNotaryAttorneyProblems',
    'lawTaxation',
    'lawMarriage',
    'lawOtherConditions',
    'isNotEnoughDocs',
    'isNotEnoughDocsDate',
    'isSuccess',
    'isSuccessDate durationDays',
    'failReason failDate',
  ),
};
