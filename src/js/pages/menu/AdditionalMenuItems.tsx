import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { FlatList } from '@/base/flatList';
import { CurrentEnvironment } from '@/services/environment';
import { ColorTheme } from '@/theme';
import { AdditionalMenuItemCell } from './AdditionalMenuItemCell';
import { type MenuItem, mainMenuService } from './MainMenuService';
import { ZemlarBookMenuItem } from './ZemlarBookMenuItem';

/** The row of sections between the user and the applications. */
export const AdditionalMenuItems = observer(function AdditionalMenuItems({
  onPress,
}: {
  onPress(item: MenuItem): void;
}) {
  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      data={mainMenuService.additionalMenuItems}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => <AdditionalMenuItemCell item={item} onPress={onPress} />}
      ItemSeparatorComponent={Gap}
      ListHeaderComponent={CurrentEnvironment.showZemlarbook ? ZemlarBookMenuItem : undefined}
      style={styles.row}
      contentContainerStyle={styles.content}
    />
  );
});

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  row: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: ColorTheme.BLACK_0_8 },
  content: { paddingHorizontal: 16, paddingVertical: 12 },
  gap: { width: 12 },
});
