import { idSet } from '../cardOptions';
import { EContractTemplate } from './constants';

/** The fields that documents of every template have. */
const ContractCommonFields =
  'formsAcceptedUser legalEntity formsIssuedUser formsIssuedDate signedUser signedDate ' +
  'lawAcceptedUser lawAcceptedDate failDate failReason company number documentName documentType ' +
  'agent dateStart lawAccepted failAction';

const withCommon = (ids: string) => idSet(`${ContractCommonFields} ${ids}`);

/** What a document's card shows, by template. */
export const contractFieldSets: ReadonlyMap<string, ReadonlySet<string>> = new Map([
  [
    EContractTemplate.contract,
    withCommon(
      'bid dateEnd isExpired price feePercent fee objectRealty duration contractDebtSum ' +
        'successDate durationInWork fixed',
    ),
  ],
  [EContractTemplate.act, withCommon('parentContract fee completeParent fullyPaid actAllowanceSum date_1c')],
  [EContractTemplate.agreement, withCommon('parentContract dateEnd price fee otherChanges')],
  [
    EContractTemplate.agreementDiscontinued,
    withCommon(
      'parentContract dateEnd otherChanges objectRealty duration acceptedCashier acceptedDate ' +
        'returnedCashier returnedDate act successDate',
    ),
  ],
  [
    EContractTemplate.advance,
    withCommon(
      'parentContract dateEnd bid sum isAdvanced continueAdvertObject continueFid returnSum ' +
        'returnDesiredDate isReturned returnReason objectRealty duration acceptedCashier ' +
        'acceptedDate returnedCashier returnedDate act successDate',
    ),
  ],
]);
