import { application } from '@/eav/applications';
import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks, cardOptions } from '../cardOptions';
import { ContractModelBlockFieldsStore } from './ContractModelBlockFieldsStore';

export const ContractModelConfig: FormGeneratorConfig = {
  ...cardOptions({ required: true, editable: true }),
  fields: cardBlocks(
    'number documentType documentName',
    'agent bid parentContract',
    'dateStart dateEnd',
    'isExpired',
    'price feePercent fee sum isAdvanced otherChanges completeParent fullyPaid',
    'continueAdvertObject continueFid',
    'returnSum returnDesiredDate returnReason',
    'lawAccepted failAction',
    'formsAcceptedUser legalEntity',
    'formsIssuedUser formsIssuedDate',
    'signedUser signedDate',
    'objectRealty duration',
    'acceptedCashier acceptedDate',
    'isReturned returnedDate',
    'successDate act',
    'lawAcceptedUser lawAcceptedDate',
    'failDate failReason durationInWork',
    'actAllowanceSum company date_1c fixed',
  ),
};

application('contract', { card: { store: (props) => new ContractModelBlockFieldsStore(props) } });
