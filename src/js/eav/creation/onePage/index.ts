export { DefaultEavCreationPage, EavCreationPageWrapper, onePageLook } from './EavCreationPageWrapper';
export { type OnePageConfig, OnePageCreation } from './OnePageCreation';
export { type EavCreation, useEavCreation } from './useEavCreation';
