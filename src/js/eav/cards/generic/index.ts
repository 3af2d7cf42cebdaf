export { CardPageModel } from './CardPageModel';
export { eavModelDetailPageContext } from './context';
export { EavModelDetailBuilder } from './EavModelDetailBuilder';
