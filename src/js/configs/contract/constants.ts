/** The two fields that decide a document's template. */
export enum EContractFields {
  documentName = 'documentName',
  documentType = 'documentType',
}

/** Codes of the options of "documentType", as the platform spells them. */
export enum EDocumentTypeCode {
  acts_works_performed = 'acts_works_performed',
  AdditionAggreement = 'addition_aggreement',
  SecuringTheTransaction = 'securing_the_transaction',
  ContractService = 'contract_service',
}

export enum EDocumentNameId {
  ExclusiveSalesAgreement = 1,
  SelectionContract = 2,
  AdditionAgreement = 13,
  LegalServicesContracts = 21,
  SafeDeal = 30,
  SafeDealAndSelection = 31,
  EscortAgreement = 35,
  WarrantyCertificate = 40,
  WarrantyCertificateAndSelection = 41,
}

export enum EContractTemplate {
  act = 'contract-act',
  agreementDiscontinued = 'contract-agreement-discontinued',
  agreement = 'contract-agreement',
  advance = 'contract-advance',
  contract = 'contract-contract',
}
