export { DealsModelConfig } from './DealsModelConfig';
export { EditDealsBlockFieldsStore } from './EditDealsBlockFieldsStore';
