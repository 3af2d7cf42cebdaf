export { AbstractDealsBlockFieldsStore } from './AbstractDealsBlockFieldsStore';
export { DealsModelConfig } from './DealsModelConfig';
export { EditDealsBlockFieldsStore } from './EditDealsBlockFieldsStore';
export { DealTemplateAlias, EditFieldsAlias } from './fieldSets';
