import { useEffect, useState } from 'react';
import type { EAVInitApplicationData, EavModel } from '@/eav/model';
import { AbstractEavCardDetailTopBarModel } from './AbstractEavCardDetailTopBarModel';
import { EavCardDetailTopBar } from './EavCardDetailTopBar';

interface Inputs {
  cardInitData?: EavModel;
  initData?: EAVInitApplicationData;
}

/**
 * The model of a card's top bar. It is kept when the record is replaced, since it holds the bar's measured
 * height: a bar of the same size is not measured again.
 */
export function useEavPageModelDetailModels({ cardInitData, initData }: Inputs) {
  const [topBarModel] = useState(
    () =>
      new AbstractEavCardDetailTopBarModel({
        cardModel: cardInitData,
        initData,
        Component: EavCardDetailTopBar,
        topBarModelProps: { showBack: true, expanded: true },
      }),
  );
  useEffect(() => {
    if (initData) topBarModel.setInitData(initData);
    if (cardInitData) topBarModel.setCardModel(cardInitData);
  }, [cardInitData, initData, topBarModel]);
  return { topBarModel };
}
