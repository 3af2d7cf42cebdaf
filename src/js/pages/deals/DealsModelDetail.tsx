import { observer } from 'mobx-react-lite';
import { DealsModelConfig, EditDealsBlockFieldsStore } from '@/configs/deal';
import { EavPageModelDetailWrapper } from '@/eav/cards/shell';
import { type CardDetailStoreProps, useEavCardDetail } from '@/eav/cards/source';
import type { CardPageInputs } from '@/eav/navigation';

const customParseStore = (props: CardDetailStoreProps) => new EditDealsBlockFieldsStore(props);

/** The card of a deal, which shows the fields of the deal's template. */
export default observer(function DealsModelDetail({ cardProps, rootComponentId }: CardPageInputs) {
  const card = useEavCardDetail({
    cardProps,
    rootComponentId,
    mainFormGeneratorConfig: DealsModelConfig,
    customParseStore,
  });
  const store = card.cardDetailStore as EditDealsBlockFieldsStore | undefined;
  return (
    <EavPageModelDetailWrapper
      {...card}
      title={card.cardInfo?.title ?? 'Сделка'}
      forcedBlocks={store?.dealsBlocks}
    />
  );
});
