import { CommentsFeed } from './CommentsFeed';
import type { EavModelCommentsModel } from './EavModelCommentsModel';

/** The feed for a page that shows it among other things: it goes on where it was left. */
export const EavModelCommentsForList = ({ model }: { model: EavModelCommentsModel }) => (
  <CommentsFeed title={model.title} feed={model.feed} />
);
