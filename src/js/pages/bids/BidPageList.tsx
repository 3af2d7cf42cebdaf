import { BID_ALIAS, BidEavHeaderModel, type BidListCellModel, toBidAddResultContract } from '@/configs/bid';
import { BidFilterConfig } from '@/configs/bid/list';
import { type CellAction, EavActionsComponent, OBJECT_FIELD } from '@/eav/lists';
import { useComponentId } from '@/services/navigation';
import { PLURAL_FORMS } from '@/utils/plural';
import { related } from '../entities/cells/rows';
import { listScreen, modelCells } from '../entities/listScreen';

const kindOfCell = ({ status, object_realty }: BidListCellModel) => `${status.id} ${Boolean(object_realty)}`;

const bidActions = (componentId: string): CellAction<BidListCellModel>[] => [
  {
    title: 'Позвонить',
    primary: true,
    // Without the entry for results, which have their own button.
    onPress: (model) => new BidEavHeaderModel(model).showActionsModal(() => undefined, ['ADD_RESULT']),
  },
  {
    title: 'Результат',
    onPress: (model) => {
      const passProps = { bidId: model.id, model, onNewResultAdded: () => undefined };
      void toBidAddResultContract({ componentId, passProps });
    },
  },
];

const BidActions = () => <EavActionsComponent actions={bidActions(useComponentId()!)} />;

/** The agency's bids, with quick actions for their clients. */
export default listScreen<BidListCellModel>({
  alias: BID_ALIAS,
  filter: BidFilterConfig,
  takes: 'currentFilter',
  pluralForms: PLURAL_FORMS.GENITIVE_LEADS,
  cells: { ...modelCells([related(OBJECT_FIELD)], <BidActions />), getItemType: kindOfCell },
  creation: 'BidPageCreation',
});
