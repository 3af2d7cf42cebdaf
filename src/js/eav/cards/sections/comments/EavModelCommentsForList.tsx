import { CommentsFeed } from './CommentsFeed';
import type { EavModelCommentsModel } from './EavModelCommentsModel';

/** The feed within a larger page. It stays where the user has left it. */
export const EavModelCommentsForList = ({ model }: { model: EavModelCommentsModel }) => (
  <CommentsFeed title={model.title} feed={model.feed} />
);
