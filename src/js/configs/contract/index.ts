export { ContractModelBlockFieldsStore } from './ContractModelBlockFieldsStore';
