export { AbstractActionCardModel } from './AbstractActionCardModel';
export { EavModelFactory } from './EavModelFactory';
export { type CardActions, type CardPage, EavModelForCardDetail } from './EavModelForCardDetail';
