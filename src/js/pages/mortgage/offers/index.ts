export { UIMPBankOfferCell } from './UIMPBankOfferCell';
