import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { TopBar } from '@/base/topBar';
import { TopAppBarTabs } from '@/components/topAppBarTabs';
import { AnalyticsService, E_ACTION_EAV_EVENTS } from '@/services/analytics';
import {
  type EavFilterTopBarWithTabsModel,
  EFilterTabKeys,
  filterTabs,
} from './EavFilterTopBarWithTabsModel';

/** While the screen is opening there is no model yet. */
export const EavFilterTopBarWithTabs = observer(function EavFilterTopBarWithTabs({
  model,
}: {
  model?: EavFilterTopBarWithTabsModel;
}) {
  const input = model?.inputModel;
  const leaveSearch = () => {
    AnalyticsService.logEavActionEvent({
      action: E_ACTION_EAV_EVENTS.filter_end,
      route_alias: model?.application.alias,
    });
    input?.clear();
    model?.setIsSearchable(false);
  };
  return (
    <TopBar
      title="Фильтры"
      subtitle={`Выбрано: ${model?.countSize ?? 0}`}
      showBack
      rightButtons={[{ Icon: { name: 'Search' }, onPress: () => model?.setIsSearchable(true) }]}
      searchProps={{
        searchable: model?.searchable ?? false,
        textInputProps: {
          value: input?.value,
          onChangeText: input?.onChangeText,
          placeholder: input?.placeholder,
        },
        onBlur: () => {
          if (!input?.value) model?.setIsSearchable(false);
        },
        onBackPressed: leaveSearch,
      }}
      style={styles.flat}
      contentStyle={styles.closeToTabs}
    >
      <TopAppBarTabs
        buttons={filterTabs}
        defaultValue={model?.activeTab ?? EFilterTabKeys.none}
        onChange={model?.setActiveTab}
      />
    </TopBar>
  );
});

const styles = StyleSheet.create({
  flat: { borderBottomWidth: 0, shadowOpacity: 0, elevation: 0 },
  // As high as the search field, so that the tabs do not move when it appears.
  closeToTabs: { paddingBottom: 0, minHeight: 60 },
});
