export { AbstractEavModelFooter, AbstractEavModelHeader, type CardParts } from './AbstractEavModelHeader';
export { contactAlias, EContactFields } from './contact';
export { DefaultEavModelFooter } from './DefaultEavModelFooter';
export { DefaultEavModelHeader } from './DefaultEavModelHeader';
export { toLeads } from './toLeads';
export type { CardPartProps } from './types';
