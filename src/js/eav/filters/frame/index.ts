export { ChoiceChip } from './ChoiceChip';
export { chooseItems } from './chooseItems';
export { FieldValue, fieldLabel } from './FieldValue';
export { choiceIcon, dateIcon } from './icons';
export { RelationChipsField } from './RelationChipsField';
export { useFieldUpdate } from './useFieldUpdate';
