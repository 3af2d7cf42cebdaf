export { DOC_ITEM_EMPTY_USER, DOC_ITEM_HEIGHT, EAV_MODEL_DOCS_TEXT_MAP } from './constants';
export { EavDocsNetworkLayer, type FileList } from './EavDocsNetworkLayer';
export { EavModelDocsModel } from './EavModelDocsModel';
export { type AuthorHeading, type DocItem, EavModelDocsStore } from './EavModelDocsStore';
export { type FileActionHandlers, type OpenFileActions, useItemActionsFileModalize } from './fileActions';
export { useDocsStore, useUploadFile } from './hooks';
