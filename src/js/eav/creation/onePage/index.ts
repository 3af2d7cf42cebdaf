export { DefaultEavCreationPage, EavCreationPageWrapper } from './EavCreationPageWrapper';
export { type OnePageConfig, OnePageCreation } from './OnePageCreation';
export { type EavCreation, useEavCreation } from './useEavCreation';
