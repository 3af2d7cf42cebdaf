import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlatList } from '@/base/flatList';
import { Text } from '@/base/text';
import { TopBar } from '@/base/topBar';
import { ListItem } from '@/components/listItem';
import { ModalizeFooter } from '@/components/modalize';
import { RefreshControl } from '@/components/refreshControl';
import { NavigationService, type ScreenProps } from '@/services/navigation';
import { Color, ColorTheme, Typography } from '@/theme';
import type { OffersListInputs } from '../openers';
import { MortgageProgramBankOfferCell } from './MortgageProgramBankOfferCell';
import { MortgageProgramBankOffersListController } from './MortgageProgramBankOffersListController';

const icon = (name: 'Sort' | 'ChevroneDown') =>
  ({ type: 'icon', iconProps: { name, Stroke: Color.text.secondary } }) as const;

export default observer(function MortgageProgramBankOffersList(props: OffersListInputs & ScreenProps) {
  const [controller] = useState(() => new MortgageProgramBankOffersListController(props));
  const { bankOffers, loading, preCalculateNL } = controller;
  const close = () => void NavigationService.dismissModal(props.componentId);
  return (
    <View style={styles.page}>
      <TopBar title="Подборка предложений" onSpecificBack={close} rightCloseButton={{ onPress: close }} />
      <FlatList
        data={bankOffers}
        renderItem={({ item }) => <MortgageProgramBankOfferCell model={item} onAdjust={controller.adjust} />}
        contentContainerStyle={styles.list}
        refreshControl={<RefreshControl refreshing={loading} onRefresh={controller.refresh} />}
        ListHeaderComponent={
          <ListItem
            title={{ text: preCalculateNL.sortTypeDescription }}
            left={icon('Sort')}
            right={icon('ChevroneDown')}
            onPress={controller.toSelectSort}
          />
        }
        ListEmptyComponent={loading ? null : <Text style={styles.empty}>Нет данных</Text>}
      />
      <ModalizeFooter
        supportBottomSafeArea
        needToShowLine
        Left={{ title: 'Назад', appearanceType: 'link_black', state: 'enabled', onPress: close }}
        Right={{ title: 'Далее', onPress: controller.toSelectedOffers }}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.EXTRA_LIGHT_GREY },
  list: { paddingVertical: 8, paddingHorizontal: 16, rowGap: 8 },
  empty: { ...Typography.paragraph.m, marginTop: 40, textAlign: 'center', color: Color.text.secondary },
});
