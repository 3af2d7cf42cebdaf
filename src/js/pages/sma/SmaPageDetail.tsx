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

function Footer({ model, store }: { model: SmaModel; store: ModelDetailBlockFieldsStore }) {
  const { link, views } = useMemo(
    () => ({
      link: model.url ? new SmaCopyButtonModel(model.url) : undefined,
      views: new SmaViewListModel(model.views),
    }),
    [model],
  );
  // Loaded again with the fields, but not when the card only takes over something like another visit.
  const analysis = useMemo(() => {
    const { selectedItemIds, selectedSmaAlias: alias } = model;
    return new SmaSoldSaleObjectListModel({ selectedItemIds, alias });
  }, [store]);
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
  footerOf: (model, store) => <Footer model={model as SmaModel} store={store} />,
});

const styles = StyleSheet.create({
  footer: { rowGap: 16 },
  separator: { ...GlobalStyles.FormBlockSeparator, marginHorizontal: 0 },
});
