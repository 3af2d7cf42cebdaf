import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { FlatList } from '@/base/flatList';
import { TopBar } from '@/base/topBar';
import { ColorTheme } from '@/theme';
import { AddCardView } from './AddCardView';
import type { AdvertsInputs } from './ObjectRealtyAddBannerComponent';

/** The adverts that the card's banner has loaded, board by board. */
export default observer(function ObjectRealtyAddList({ controller }: AdvertsInputs) {
  return (
    <View style={styles.page}>
      <TopBar showBack title="Ссылки на рекламу" />
      <FlatList
        data={controller.adds}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <AddCardView add={item} />}
        contentContainerStyle={styles.list}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  list: { padding: 16, rowGap: 8 },
});
