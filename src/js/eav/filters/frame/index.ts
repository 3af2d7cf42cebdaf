export { ChoiceChip } from './ChoiceChip';
export { chooseItems } from './chooseItems';
export { choiceCell, FieldValue } from './FieldValue';
export { choiceIcon, dateIcon } from './icons';
export { RelationChipsField } from './RelationChipsField';
export { useFieldUpdate } from './useFieldUpdate';
