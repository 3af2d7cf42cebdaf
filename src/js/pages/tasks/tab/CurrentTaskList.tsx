import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/base/text';
import type { EavTask } from '@/configs/task';
import { bottomTabTasksListContext, EavModelTaskComponent } from '@/configs/task/cell';
import { DefaultEavModelList } from '@/eav/lists';
import { ColorTheme, GlobalStyles } from '@/theme';
import type { BottomTabTasksListModel } from './BottomTabTasksListModel';

interface Props {
  model: BottomTabTasksListModel;
  style?: StyleProp<ViewStyle>;
}

// Cells are recycled, but this one has its task's request and spinner: so it needs a key.
const renderTask = ({ item }: { item: EavTask }) => <EavModelTaskComponent key={item.id} task={item} />;

const Separator = () => <View style={styles.separator} />;

/** The tasks of the chosen tab. */
export const CurrentTaskList = observer(function CurrentTaskList({ model, style }: Props) {
  const { data, refreshing, nextPageLoading } = model.listNL;
  return (
    <bottomTabTasksListContext.Provider value={model}>
      <DefaultEavModelList
        {...{ data, nextPageLoading, style }}
        refreshing={refreshing || model.initialLoading}
        refreshSearchItems={model.refresh}
        nextPage={model.nextPage}
        onEndReachedThreshold={0.2}
        failureText={model.failureText}
        renderItem={renderTask}
        contentContainerStyle={styles.content}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={<Text style={[GlobalStyles.EmptyText, styles.empty]}>Нет данных</Text>}
      />
    </bottomTabTasksListContext.Provider>
  );
});

const styles = StyleSheet.create({
  content: { paddingHorizontal: 0, paddingTop: 0 },
  separator: { height: 1, marginLeft: 52, marginRight: 16, backgroundColor: ColorTheme.BLACK_0_8 },
  empty: { padding: 16 },
});
