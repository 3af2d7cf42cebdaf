import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { SvgImageHint } from '@/base/illustrations';
import { ScrollView } from '@/base/scrolling';
import { TopBar } from '@/base/topBar';
import { DefaultChips } from '@/components/chips';
import { DefaultEavModelList } from '@/eav/lists';
import type { EavModel } from '@/eav/model';
import { ColorTheme } from '@/theme';
import type { FavoriteFilter, FavoriteGroup } from './FavoriteFilter';
import { FavoriteListItem } from './FavoriteListItem';
import { useFavoriteApplication } from './useFavoriteApplication';

const renderItem = ({ item }: { item: EavModel }) => <FavoriteListItem model={item} />;

const Line = () => <View style={styles.line} />;

/** The records that the user has starred, of all applications or of one. */
export default observer(function FavoritePageList() {
  const list = useFavoriteApplication();
  const { application, filter } = list;
  return (
    <View style={styles.page}>
      <TopBar showBack title={application.title}>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
          {filter.applications.map((group) => (
            <FavoriteHeaderAliasComponent key={group.alias} filter={filter} group={group} />
          ))}
        </ScrollView>
      </TopBar>
      <DefaultEavModelList
        {...list}
        ref={list.listRef}
        data={list.searchList}
        renderItem={renderItem}
        ItemSeparatorComponent={Line}
        contentContainerStyle={styles.rows}
        ListEmptyComponent={
          <SvgImageHint
            imageName="LikeTwo"
            text="Здесь будут храниться документы, которые вы добавите в избранное"
            inList
            style={styles.empty}
          />
        }
      />
    </View>
  );
});

const FavoriteHeaderAliasComponent = observer(function FavoriteHeaderAliasComponent(props: {
  filter: FavoriteFilter;
  group: FavoriteGroup;
}) {
  const { filter, group } = props;
  return (
    <DefaultChips
      title={group.title}
      count={group.count}
      focused={filter.isSelected(group)}
      onPress={() => filter.setCurrentApplication(group)}
    />
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  // The same height with and without the chips.
  chips: { minHeight: 48, alignItems: 'center', columnGap: 8, paddingHorizontal: 16, paddingBottom: 4 },
  rows: { paddingTop: 0 },
  line: { height: 1, backgroundColor: ColorTheme.BLACK_0_8 },
  empty: { marginHorizontal: -16 },
});
