export { ChatFooter, type ChatFooterProps } from './ChatFooter';
export { ChatInputAttach, ChatInputAttachContainer } from './ChatInputAttach';
export type { WrittenMessage } from './ChatInputModel';
