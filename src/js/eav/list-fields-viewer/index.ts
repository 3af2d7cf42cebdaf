export { BlockFlatFieldViewer, type BlockFlatFieldViewerProps } from './BlockFlatFieldViewer';
export { BlockOfFields } from './BlockOfFields';
export { EavPageModelDetailFooter } from './EavPageModelDetailFooter';
export { EavPageModelDetailWrapperLoading } from './EavPageModelDetailWrapperLoading';
export { groupFields } from './groups';
export type { FieldListAppearance, FormSection } from './types';
