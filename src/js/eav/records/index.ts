export { AbstractActionCardModel, type ActionCardProps, type ListFilter } from './AbstractActionCardModel';
export { EavModelFactory } from './EavModelFactory';
export {
  type CardActions,
  type CardButton,
  type CardPage,
  EavModelForCardDetail,
} from './EavModelForCardDetail';
