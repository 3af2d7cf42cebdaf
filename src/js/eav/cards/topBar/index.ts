export { AbstractEavCardDetailTopBarModel } from './AbstractEavCardDetailTopBarModel';
export { useEavPageModelDetailModels } from './useEavPageModelDetailModels';
