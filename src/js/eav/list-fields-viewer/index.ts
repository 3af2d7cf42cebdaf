export { BlockFlatFieldViewer, type BlockFlatFieldViewerProps } from './BlockFlatFieldViewer';
export { EavPageModelDetailFooter } from './EavPageModelDetailFooter';
export { EavPageModelDetailWrapperLoading } from './EavPageModelDetailWrapperLoading';
export type { FieldListAppearance, FormSection } from './types';
