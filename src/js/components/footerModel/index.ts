export { ModalizeFooterModel } from './ModalizeFooterModel';
export { ModalizeFooterWithModel } from './ModalizeFooterWithModel';
