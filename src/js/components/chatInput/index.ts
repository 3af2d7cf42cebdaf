export { ChatFooter } from './ChatFooter';
export type { WrittenMessage } from './ChatInputModel';
export { draftOf } from './drafts';
