import { observer } from 'mobx-react-lite';
import { BidCardDetailContext, BidModel, useBidApiService } from '@/configs/bid';
import { BidEavModelHeader, BidEavModelHeaderModel } from '@/configs/bid/BidEavModelHeader';
import { BidCardConfig, BidGroupsBlocksFieldsStore } from '@/configs/bid/card';
import { BannerBuilder } from '@/eav/cards/banners';
import type { CardParts } from '@/eav/cards/headers';
import { EavPageModelDetailWrapper } from '@/eav/cards/shell';
import { type CardDetailStoreProps, useEavCardDetail } from '@/eav/cards/source';
import type { EavRecord } from '@/eav/model';
import type { CardPageInputs } from '@/eav/navigation';
import { CurrentEnvironment } from '@/services/environment';
import { useBidCardDetail } from './useBidCardDetail';

const inputs = {
  mainFormGeneratorConfig: BidCardConfig,
  parsedModel: (record: EavRecord) => new BidModel(record, CurrentEnvironment),
  customParseStore: (props: CardDetailStoreProps) => new BidGroupsBlocksFieldsStore(props),
  makeBanner: BannerBuilder.makeBanner,
};
const parseHeaderModel = (parts: CardParts) => new BidEavModelHeaderModel(parts);

/** The card that links and notifications of a bid open. Its fields are edited on the card. */
export default observer(function BidCardDetail({ cardProps, rootComponentId }: CardPageInputs) {
  const card = useEavCardDetail({ ...inputs, cardProps, rootComponentId });
  const { initData, setCardInitData: onNewCardInitData } = card;
  const model = card.cardInitData as BidModel | undefined;
  const apiService = useBidApiService({ model });
  const { actions } = useBidCardDetail({ model, initData, apiService, onNewCardInitData });
  return (
    <BidCardDetailContext value={model}>
      <EavPageModelDetailWrapper
        {...card}
        actionProps={actions}
        HeaderComponent={BidEavModelHeader}
        parseHeaderModel={parseHeaderModel}
      />
    </BidCardDetailContext>
  );
});
