export { CommentService } from './CommentService';
export { CHAT_MENTION_LINKS, recordMatcher, useMentionUserLinkMatchers } from './matchers';
