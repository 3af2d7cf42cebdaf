import { useState } from 'react';
import {
  ActivityFeed,
  CommentsFeed,
  EavCommentsNetworkLayer,
  type EavModelCommentsModel,
} from '@/eav/cards/sections/comments';
import { AnalyticsService, E_ACTION_EAV_EVENTS } from '@/services/analytics';

interface Props {
  model?: EavModelCommentsModel;
}

/** The feed of a card's record, reloaded each time it is opened. */
export default function EavModelComments({ model }: Props) {
  return model ? <Feed model={model} /> : null;
}

function Feed({ model: { title, alias, modelId } }: Required<Props>) {
  const [feed] = useState(() => new ActivityFeed(new EavCommentsNetworkLayer(alias, modelId)));
  const logComment = () =>
    AnalyticsService.logEavActionEvent({ action: E_ACTION_EAV_EVENTS.comment, route_alias: alias });
  return <CommentsFeed title={title} feed={feed} onSend={logComment} />;
}
