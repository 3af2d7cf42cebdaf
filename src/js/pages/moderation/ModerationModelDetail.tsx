/*
 * Shows the card of one moderation record. The hook gets the shared configuration together with
 * the navigation props and returns what the wrapper needs to draw the card. The component is an
 * observer, so it renders again when observable card data it has read changes.
 */
import { observer } from 'mobx-react-lite';
import { ModerationModel } from '@/configs/moderation';
import { ModerationCardDetailStore, ModerationModelConfig } from '@/configs/moderation/card';
import { EavPageModelDetailWrapper } from '@/eav/cards/shell';
import { type CardDetailStoreProps, useEavCardDetail } from '@/eav/cards/source';
import type { EAVInitApplicationData, EavRecord } from '@/eav/model';
import type { CardPageInputs } from '@/eav/navigation';

/**
 * Kept outside the component so that the config and both factories stay the same references
 * between renders.
 */
const inputs = {
  mainFormGeneratorConfig: ModerationModelConfig,
  parsedModel: (record: EavRecord, initData?: EAVInitApplicationData) =>
    new ModerationModel(record, initData),
  customParseStore: (props: CardDetailStoreProps) => new ModerationCardDetailStore(props),
};

/** What a moderator says of an object, to which links and notifications lead. */
export default observer(function ModerationModelDetail({ cardProps, rootComponentId }: CardPageInputs) {
  const card = useEavCardDetail({ ...inputs, cardProps, rootComponentId });
  // The fallback title stands in while the card info is absent or has no title.
  return <EavPageModelDetailWrapper {...card} title={card.cardInfo?.title ?? 'Модерация'} />;
});
