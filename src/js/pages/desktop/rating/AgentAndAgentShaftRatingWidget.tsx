import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TopBar } from '@/base/topBar';
import { ChipsTab } from '@/components/chips';
import { TopAppBarTabs } from '@/components/topAppBarTabs';
import { ColorTheme } from '@/theme';
import { RatingList } from './RatingList';
import type { RatingSource } from './RatingSource';
import { AgentRatingWidgetService, AgentShaftRatingWidgetService } from './sources';

/** The agents by score and by turnover, in the whole network or in one of the user's units. */
export default observer(function AgentAndAgentShaftRatingWidget() {
  const [services] = useState<RatingSource[]>(() => [
    new AgentRatingWidgetService(),
    new AgentShaftRatingWidgetService(),
  ]);
  const [currentTabIndex, setCurrentTab] = useState(0);
  const source = services[currentTabIndex]!;
  return (
    <View style={styles.page}>
      <TopBar showBack withSeparator title="Рейтинг" rightButtons={source.topBarButtons} />
      <View style={styles.tabs}>
        <TopAppBarTabs buttons={services.map(({ title }, id) => ({ id, title }))} onChange={setCurrentTab} />
        <ChipsTab
          key={currentTabIndex}
          tabs={source.tabs}
          selectedTab={source.scope.key}
          contentInset={16}
          onSelectTab={source.onSelectedTab}
        />
      </View>
      <RatingList key={currentTabIndex} source={source} />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorTheme.WHITE },
  tabs: { rowGap: 20, paddingBottom: 8 },
});
