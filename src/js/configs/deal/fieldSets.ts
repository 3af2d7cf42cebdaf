import { idList } from '../cardOptions';

/** The templates of deals; the options of the field "type" have them as their codes. */
export const DealTemplateAlias = {
  dealRegular: 'deal-regular',
  dealDeveloper: 'deal-developer',
  dealRent: 'deal-rent',
} as const;

const common = idList(
  'name type lawyer object leads agents contracts broker contact feePlan feePlanForAgent dateDeal ' +
    'transactionForm costObject costContract priceMatch underFinancing countSellers ' +
    'isSaleByAgreement eRegistration dateEndPdkp isPledged bankPledged sumPledged financeMortgageSum ' +
    'financeBank financeTypeOfMortTrans financeSelfMoneySum financeTypeOfSelfTrans financeLoanSum ' +
    'financeLoanSource financeCertificate financeCertificateType financeBurdenToSeller financeNote ' +
    'customerCount customerOwnershipForm customerOwnershipSize dealIsAdvanced advanceSum',
);

const developer = idList(
  'developersManager subAgentSN orderStatus realDeveloper residentialComplex newBuilder flatNumber ' +
    'rooms square floor priceM2 feeManager endDate receiptDate allowance allowanceDate dateDealFact ' +
    'actDate accessToAccounting accessToAccountingDate fail failDate failReason',
);

const regular = idList(
  'registered registeredCount registeredOffPlanStr registeredReleasePlanStr registeredFio ' +
    'dealInChain isEmploymentContract dealIsAdvancedFl advanceSumFl dealIsDeposited depositSum ' +
    'isIllegalLayout withFurniture transactionCosts withFurnitureNote lawAddress lawIsPassportFail ' +
    'lawIsFinancialMonitoring lawIsProhibition lawIsOwnerBankrupt lawIsEnforcement lawIsOwnerSuing ' +
    'lawNotaryAttorneyProblems check_screenshot lawTaxation lawMarriage lawOtherConditions',
);

/** What all templates have. */
export const commonFields: ReadonlySet<string> = new Set(common);

/** What a deal's card shows, by template; "-1" stands for all of them. */
export const EditFieldsAlias: Readonly<Record<string, ReadonlySet<string>>> = {
  '-1': new Set(),
  [DealTemplateAlias.dealRent]: new Set(),
  [DealTemplateAlias.dealDeveloper]: new Set([...common, ...developer]),
  [DealTemplateAlias.dealRegular]: new Set([...common, ...regular]),
};

/** The fields of a new deal's form, also by template. */
export const CreationFieldsAlias: Readonly<Record<string, ReadonlySet<string>>> = {
  '-1': new Set(idList('type dateDeal object leads')),
  [DealTemplateAlias.dealRent]: new Set(),
  [DealTemplateAlias.dealDeveloper]: new Set(idList('newBuilder flatNumber rooms square costObject contact')),
  [DealTemplateAlias.dealRegular]: new Set(idList('continueAdvertObject continueFid')),
};
