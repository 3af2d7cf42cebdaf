export { ActivityFeed } from './ActivityFeed';
export { CommentsFeed } from './CommentsFeed';
export { EavCommentsNetworkLayer } from './EavCommentsNetworkLayer';
export { EavModelCommentsForList } from './EavModelCommentsForList';
export { EavModelCommentsModel } from './EavModelCommentsModel';
