import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { EavPageModelDetailWrapper } from '@/eav/cards/shell';
import {
  type CardDetailStore,
  type CardDetailStoreProps,
  type EavCardDetailInputs,
  useEavCardDetail,
} from '@/eav/cards/source';
import type { FormGeneratorConfig } from '@/eav/forms';
import type { FormSection } from '@/eav/list-fields-viewer';
import type { EavModel } from '@/eav/model';
import type { CardPageInputs } from '@/eav/navigation';

interface CardScreen<Store> extends Pick<EavCardDetailInputs, 'parsedModel'> {
  config: FormGeneratorConfig;
  /** The title while the record is loading. */
  title: string;
  customParseStore?: (props: CardDetailStoreProps) => Store;
  /** For a store that shows only some of its blocks. */
  blocksOf?: (store: Store) => readonly FormSection[];
  /** Shown instead of the button for the service information. */
  footerOf?: (model: EavModel, store: Store) => ReactNode;
}

/** The card of an application whose records are edited on the card. */
export const cardScreen = <Store extends CardDetailStore>(screen: CardScreen<Store>) =>
  observer(function ModelDetail({ cardProps, rootComponentId }: CardPageInputs) {
    const { config, title, blocksOf, footerOf, ...makers } = screen;
    const card = useEavCardDetail({ ...makers, mainFormGeneratorConfig: config, cardProps, rootComponentId });
    const store = card.cardDetailStore as Store | undefined;
    return (
      <EavPageModelDetailWrapper
        {...card}
        title={card.cardInfo?.title ?? title}
        forcedBlocks={store && blocksOf?.(store)}
        ListFooterComponent={card.cardInitData && store && footerOf?.(card.cardInitData, store)}
      />
    );
  });
