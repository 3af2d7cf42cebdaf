import { AbstractModelPageTab, EavPageModelDetailWrapperTabs } from '@/eav/cards/menu';
import { ActivityFeed } from './ActivityFeed';
import { EavCommentsNetworkLayer } from './EavCommentsNetworkLayer';

/** The activities and comments of a card's record. */
export class EavModelCommentsModel extends AbstractModelPageTab {
  readonly alias: string;
  readonly modelId: number;
  readonly networkService: EavCommentsNetworkLayer;
  /** For pages that contain the feed. The section's own screen creates a new one each time. */
  readonly feed: ActivityFeed;

  constructor(alias: string, modelId: number) {
    super({
      title: 'Комменты',
      iconName: 'Chat',
      countAppearanceType: 'neutral',
      count: 0,
      key: EavPageModelDetailWrapperTabs.COMMENTS,
      Component: 'EavModelComments',
    });
    this.alias = alias;
    this.modelId = modelId;
    this.networkService = new EavCommentsNetworkLayer(alias, modelId);
    this.feed = new ActivityFeed(this.networkService);
  }

  get groupActivity() {
    return this.feed.groups;
  }

  handleDownloadPage(limit: number, offset: number) {
    return this.feed.download({ offset, limit });
  }
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    EavModelComments: { model: EavModelCommentsModel };
  }
}
