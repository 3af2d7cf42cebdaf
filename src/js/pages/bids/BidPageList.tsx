import { observer } from 'mobx-react-lite';
import { useCallback, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { BID_ALIAS, BidEavHeaderModel, type BidListCellModel, toBidAddResultContract } from '@/configs/bid';
import { BidFilterConfig } from '@/configs/bid/list';
import type { SavedFilter } from '@/eav/filters/store';
import {
  type CellAction,
  DefaultEavModelList,
  EavActionsComponent,
  EavListCellComponent,
  type EavListOptions,
  EavListPageWrapper,
  OBJECT_FIELD,
  RelationListItemCellComponent,
  useEavList,
  type VisibleField,
} from '@/eav/lists';
import { EavModelFactory } from '@/eav/records';
import { NAVIGATION_COMPONENTS, type ScreenProps } from '@/services/navigation';
import { ColorTheme } from '@/theme';
import { PLURAL_FORMS } from '@/utils/plural';

type Options = EavListOptions<BidListCellModel>;

interface Props extends ScreenProps {
  /** Opens the list with this filter instead of the one that the user left. */
  currentFilter?: SavedFilter;
}

const options: Options = {
  application: { alias: BID_ALIAS, title: 'Заявки' },
  formGeneratorConfig: BidFilterConfig,
  actionsConfig: {
    creationAction: { enabled: true, componentName: NAVIGATION_COMPONENTS.BidPageCreation.name },
  },
  cardDetailConfig: { componentName: NAVIGATION_COMPONENTS.BidCardDetail.name },
  applyTitlePluralForms: PLURAL_FORMS.GENITIVE_LEADS,
  parsedModel: (model, initData) => EavModelFactory.getListCellModel({ model, initData }) as BidListCellModel,
};

const visibleFields: VisibleField[] = [
  { external_id: OBJECT_FIELD, component: RelationListItemCellComponent },
];

const kindOfCell = ({ status, object_realty }: BidListCellModel) => `${status.id} ${Boolean(object_realty)}`;

const bidActions = (componentId: string): CellAction<BidListCellModel>[] => [
  {
    title: 'Позвонить',
    primary: true,
    // Results have a button of their own.
    onPress: (model) => new BidEavHeaderModel(model).showActionsModal(() => undefined, ['ADD_RESULT']),
  },
  {
    title: 'Результат',
    onPress: (model) => {
      const passProps = { bidId: model.id, model, onNewResultAdded: () => undefined };
      void toBidAddResultContract({ componentId, passProps });
    },
  },
];

/** The agency's bids, with the shortest ways to their clients. */
export default observer(function BidPageList({ componentId, currentFilter }: Props) {
  const list = useEavList({ ...options, currentFilter });
  const { toCardDetail } = list;
  const actions = useMemo(() => <EavActionsComponent actions={bidActions(componentId)} />, [componentId]);
  const renderItem = useCallback(
    ({ item }: { item: BidListCellModel }) => (
      <EavListCellComponent
        model={item}
        visibleFields={visibleFields}
        onPress={toCardDetail}
        actions={actions}
      />
    ),
    [actions, toCardDetail],
  );
  return (
    <EavListPageWrapper {...list} title={options.application.title}>
      <DefaultEavModelList
        {...list}
        ref={list.listRef}
        data={list.searchList}
        style={styles.list}
        renderItem={renderItem}
        getItemType={kindOfCell}
      />
    </EavListPageWrapper>
  );
});

const styles = StyleSheet.create({ list: { backgroundColor: ColorTheme.EXTRA_LIGHT_GREY } });
