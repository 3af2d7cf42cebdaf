export { EavCreationPageWrapper, onePageLook } from './EavCreationPageWrapper';
export { type OnePageConfig, OnePageCreation } from './OnePageCreation';
export { useEavCreation } from './useEavCreation';
