export { ActionLabel, EActionLabelState } from './ActionLabel';
export { OldNewValueWithLineThrough } from './OldNewValueWithLineThrough';
