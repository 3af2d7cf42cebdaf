export { ContractModelBlockFieldsStore } from './ContractModelBlockFieldsStore';
export { EContractFields, EContractTemplate, EDocumentNameId, EDocumentTypeCode } from './constants';
