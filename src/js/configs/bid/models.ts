import { application } from '@/eav/applications';
import { BidCardPageModel } from './BidCardPageModel';
import { BID_ALIAS } from './constants';

application(BID_ALIAS, {
  cardModel: ({ model, current_environment }) => new BidCardPageModel(model, current_environment),
});
