import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactNode, useCallback } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { FormGeneratorConfig } from '@/eav/forms';
import {
  DefaultEavModelComponent,
  DefaultEavModelList,
  EavListCellComponent,
  type EavListCellModel,
  type EavListOptions,
  EavListPageWrapper,
  type ParseModel,
  useEavList,
  type VisibleField,
} from '@/eav/lists';
import type { EavModel } from '@/eav/model';
import { useOwnWork } from '@/eav/navigation';
import { EavModelFactory } from '@/eav/records';
import { type AppAlias, AppRoutesDictionary, type ScreenName } from '@/services/navigation';
import { ColorTheme } from '@/theme';
import type { PluralForms } from '@/utils/plural';

export interface CellProps<M = EavModel> {
  model: M;
  onPress: (model: M) => void;
}

/** How a list shows its records. */
interface Cells<M> {
  Cell: ComponentType<CellProps<M>>;
  parsedModel?: ParseModel<M>;
  /** Distinguishes records whose cells have different content. */
  getItemType?: (model: M) => string;
  style?: StyleProp<ViewStyle>;
}

interface ListScreen<M> {
  /** The application. A press on a record opens the card of its route. */
  alias: AppAlias;
  /** The screen's title; by default that of the application. */
  title?: string;
  filter: FormGeneratorConfig;
  pluralForms: PluralForms;
  cells: Cells<M>;
  /** What the opener can pass to the list. By default the list starts with the user's last filter. */
  takes?: 'currentFilter' | 'anyOption';
  /** The screen that "+" opens, if the application has no creation by steps. By default there is no "+". */
  creation?: ScreenName;
  /** Called by "+" instead of opening the creation screen. `toCreation` opens that. */
  onCreate?: (toCreation: () => void) => void;
}

/** The screen that lists an application's records. */
export function listScreen<M extends EavModel>(screen: ListScreen<M>) {
  const { alias, takes, creation, onCreate } = screen;
  const { Cell, parsedModel, getItemType, style } = screen.cells;
  const { applicationInfo, cardDetail } = AppRoutesDictionary.get(alias)!;
  const options: EavListOptions<M> = {
    application: { ...applicationInfo, title: screen.title ?? applicationInfo.title },
    formGeneratorConfig: screen.filter,
    actionsConfig: creation && { creationAction: { enabled: true, componentName: creation } },
    cardDetailConfig: cardDetail!,
    applyTitlePluralForms: screen.pluralForms,
    parsedModel,
  };

  return observer(function PageList(inputs: Partial<EavListOptions<M>>) {
    const given = takes === 'anyOption' ? inputs : takes && { currentFilter: inputs.currentFilter };
    const list = useEavList({ ...options, ...given });
    const { toCardDetail, toCreation } = list;
    useOwnWork(list.updateSearchItems);
    const renderItem = useCallback(
      ({ item }: { item: M }) => <Cell model={item} onPress={toCardDetail} />,
      [toCardDetail],
    );
    return (
      <EavListPageWrapper
        {...list}
        title={list.application.title}
        toCreation={onCreate ? () => onCreate(toCreation) : toCreation}
      >
        <DefaultEavModelList
          {...list}
          ref={list.listRef}
          data={list.searchList}
          style={style}
          renderItem={renderItem}
          getItemType={getItemType}
        />
      </EavListPageWrapper>
    );
  });
}

/** Outlined cards with the fields of a plain record. */
export const recordCells = (visibleFields: VisibleField[], { showTitle = true } = {}): Cells<EavModel> => ({
  Cell: (props) => (
    <DefaultEavModelComponent {...props} visibleFields={visibleFields} showTitle={showTitle} />
  ),
});

/** White cards with a header from the application's cell model. `actions` is the row of buttons. */
export const modelCells = <M extends EavListCellModel>(
  visibleFields: VisibleField[],
  actions?: ReactNode,
): Cells<M> => ({
  Cell: (props) => <EavListCellComponent {...props} visibleFields={visibleFields} actions={actions} />,
  parsedModel: (model, initData) => EavModelFactory.getListCellModel({ model, initData }) as M,
  style: styles.behindCards,
});

const styles = StyleSheet.create({ behindCards: { backgroundColor: ColorTheme.EXTRA_LIGHT_GREY } });
