import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import type { AppearancePressableProps } from '@/base/appearance';
import { ObjectRealtyModel } from '@/configs/object-realty';
import { ObjectRealtyCardDetailConfig } from '@/configs/object-realty/blocks';
import { ObjectRealtyCardStore } from '@/configs/object-realty/form';
import { EavPageModelDetailWrapper } from '@/eav/cards/shell';
import { type CardDetailStoreProps, type EavCardDetailResult, useEavCardDetail } from '@/eav/cards/source';
import type { EavRecord } from '@/eav/model';
import { type CardPageInputs, useEavNavigation } from '@/eav/navigation';
import { ColorTheme } from '@/theme';
import { useObjectRealtyCardDetail } from './useObjectRealtyCardDetail';

const inputs = {
  mainFormGeneratorConfig: ObjectRealtyCardDetailConfig,
  parsedModel: (record: EavRecord) => new ObjectRealtyModel(record),
  customParseStore: (props: CardDetailStoreProps) => ObjectRealtyCardStore.create(props),
};

function useEditButton({ cardInitData: cardModel, initData, setCardInitData }: EavCardDetailResult) {
  const { toEditModel } = useEavNavigation();
  return useMemo((): AppearancePressableProps[] => {
    if (!cardModel?.editable || !initData) return [];
    const onPress = () => toEditModel({ cardModel, initData, onNewCard: setCardInitData });
    return [{ Icon: { name: 'Edit', props: { Stroke: ColorTheme.WHITE } }, onPress }];
  }, [cardModel, initData, setCardInitData, toEditModel]);
}

/** The card of an object. Its fields can be changed only on the edit page. */
export default observer(function ObjectRealtyCardDetail({ cardProps, rootComponentId }: CardPageInputs) {
  const card = useEavCardDetail({ ...inputs, cardProps, rootComponentId });
  const { applyChanges, didChangeValues, onEntityUpdate, ...readOnly } = card;
  const cardInitData = card.cardInitData as ObjectRealtyModel | undefined;
  const cardDetailStore = card.cardDetailStore as ObjectRealtyCardStore | undefined;
  const { header } = useObjectRealtyCardDetail({ cardInitData, cardDetailStore });
  return (
    <EavPageModelDetailWrapper
      {...readOnly}
      title={cardInitData?.visibleTitle ?? 'Объект'}
      rightButtons={useEditButton(card)}
      forcedBlocks={cardDetailStore?.currentBlocks}
      mainListStyle={styles.list}
    >
      {header}
    </EavPageModelDetailWrapper>
  );
});

const styles = StyleSheet.create({ list: { backgroundColor: ColorTheme.SUPER_EXTRA_LIGHT_GREY } });
