import { ANY_OTHER, application } from '@/eav/applications';
import { registerFieldViews } from '@/eav/forms';
import { BidEavModelHeader, BidEavModelHeaderModel } from './BidEavModelHeader';
import { BID_ALIAS } from './constants';
import { BidCardConfig } from './detail/BidCardConfig';
import { BidGroupsBlocksFieldsStore } from './detail/BidGroupsBlocksFieldsStore';
import { StandardFieldResultsComponents } from './results/StandardFieldResultsComponents';

export { BidCardConfig, BidGroupsBlocksFieldsStore };

registerFieldViews({ StandardFieldResultsComponents });

declare module '@/eav/forms/fieldViews' {
  interface FieldViews {
    StandardFieldResultsComponents: true;
  }
}

application(ANY_OTHER, { card: { config: BidCardConfig } });
application(BID_ALIAS, {
  card: {
    config: BidCardConfig,
    store: (props) => new BidGroupsBlocksFieldsStore(props),
    header: {
      HeaderComponent: BidEavModelHeader,
      parseHeaderModel: (parts) => new BidEavModelHeaderModel(parts),
    },
  },
});
