import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { type ListRenderItem, StyleSheet, View } from 'react-native';
import { FlatList } from '@/base/flatList';
import { SvgImageHint } from '@/base/illustrations';
import { TopBar } from '@/base/topBar';
import { PagesFooter } from '@/components/failure';
import { RefreshControl } from '@/components/refreshControl';
import { useNearEnd } from '@/components/scroll';
import { TopAppBarTabs } from '@/components/topAppBarTabs';
import { useWindowSize } from '@/platform/window';
import {
  NAVIGATION_COMPONENTS,
  NavigationService,
  type ScreenOptions,
  type ScreenProps,
  useIsSelectedTab,
  useMainBottomTabScreen,
} from '@/services/navigation';
import { ColorTheme } from '@/theme';
import { NotificationItem, UnreadGroupedNotification } from '../rows/NotificationItem';
import { mainNotificationService, type NotificationSection, type UserNotification } from '../stores';
import { NotificationGroups } from './NotificationGroups';
import { useNotificationList } from './useNotificationList';

export const options: ScreenOptions = { bottomTabsVisible: true };

const TABS = [
  { id: 0, title: 'Непрочитанные' },
  { id: 1, title: 'Все' },
] as const;

/** One notification or, without `item`, all unread ones of a record. */
interface Row {
  key: string;
  section: NotificationSection;
  item?: UserNotification;
}

const rowsOf = (section: NotificationSection, isUnreadMode: boolean): Row[] =>
  isUnreadMode
    ? [{ key: section.key, section }]
    : section.data.map((item) => ({ key: `${section.key}/${item.record.id}`, section, item }));

const renderRow: ListRenderItem<Row> = ({ item: { section, item } }) =>
  item ? <NotificationItem section={section} item={item} /> : <UnreadGroupedNotification section={section} />;

const toNotificationSettings = ({ componentId }: ScreenProps) =>
  NavigationService.push(componentId, { name: NAVIGATION_COMPONENTS.NotificationSettings.name });

/** The fourth tab, with the notifications about the user's records. */
export default observer(function NotificationList({ componentId }: ScreenProps) {
  useMainBottomTabScreen();
  const { filter, networkService } = mainNotificationService;
  const { formattedNotificationSections: sections, isUnreadMode, pages, loader } = networkService;
  const screen = useNotificationList<Row>();
  const nearEnd = useNearEnd(loader.nextPage, useIsSelectedTab());
  const rows = useMemo(() => sections.flatMap((one) => rowsOf(one, isUnreadMode)), [sections, isUnreadMode]);
  const { width } = useWindowSize();

  return (
    <View style={styles.page}>
      <TopBar
        title="Уведомления"
        withSeparator
        style={styles.bar}
        rightButtons={[
          { Icon: { name: 'Sort' }, onPress: screen.askForOrder },
          { Icon: { name: 'Settings' }, onPress: () => void toNotificationSettings({ componentId }) },
        ]}
      >
        <TopAppBarTabs buttons={TABS} onChange={(id) => screen.showReadOption(id ? 'all' : 'unRead')} />
      </TopBar>
      <FlatList
        ref={screen.list}
        data={rows}
        renderItem={renderRow}
        windowSize={5}
        {...nearEnd}
        scrollEventThrottle={16}
        refreshControl={<RefreshControl refreshing={pages.refreshing} onRefresh={screen.refreshList} />}
        ListHeaderComponent={
          <NotificationGroups ref={screen.chips} store={filter} onPress={screen.showGroup} />
        }
        ListEmptyComponent={
          loader.isAnswered ? (
            <View style={{ height: width }}>
              <SvgImageHint imageName="EmptyNotification" text="У вас нет новых уведомлений" />
            </View>
          ) : null
        }
        ListFooterComponent={
          <PagesFooter loading={pages.nextPageLoading} failed={loader.hasFailed} onRetry={loader.retry} />
        }
      />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  // The tabs have this line already.
  bar: { borderBottomWidth: 0 },
});
