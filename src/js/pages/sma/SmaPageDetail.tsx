import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SmaModel } from '@/configs/sma';
import { SmaPageDetailConfig } from '@/configs/sma/card';
import { ModelDetailBlockFieldsStore } from '@/configs/sma/ModelDetailBlockFieldsStore';
import { GlobalStyles } from '@/theme';
import { cardScreen } from '../entities/cardScreen';
import { SmaCopyButton, SmaCopyButtonModel } from './SmaCopyButton';
import { SmaSoldSaleObjectList } from './SmaSoldSaleObjectList';
import { SmaSoldSaleObjectListModel } from './SmaSoldSaleObjectListModel';
import { SmaViewList } from './SmaViewList';
import { SmaViewListModel } from './SmaViewModel';

function Footer({ model }: { model: SmaModel }) {
  const { link, analysis, views } = useMemo(
    () => ({
      link: model.url ? new SmaCopyButtonModel(model.url) : undefined,
      analysis: new SmaSoldSaleObjectListModel({
        selectedItemIds: model.selectedItemIds,
        alias: model.selectedSmaAlias,
      }),
      views: new SmaViewListModel(model.views),
    }),
    [model],
  );
  return (
    <View style={styles.footer}>
      <View style={styles.separator} />
      {link && <SmaCopyButton model={link} />}
      <SmaSoldSaleObjectList model={analysis} />
      <SmaViewList model={views} />
    </View>
  );
}

/** The card of a selection. Below its fields: the client's link, the objects' prices, and the visits. */
export default cardScreen({
  config: SmaPageDetailConfig,
  title: 'Подбор / СМА',
  parsedModel: (record) => new SmaModel(record),
  customParseStore: (props) => new ModelDetailBlockFieldsStore(props),
  blocksOf: (store) => store.visibleFields,
  footerOf: (model) => <Footer model={model as SmaModel} />,
});

const styles = StyleSheet.create({
  footer: { rowGap: 16 },
  separator: { ...GlobalStyles.FormBlockSeparator, marginHorizontal: 0 },
});
