import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { useEavNavigation } from '@/eav/navigation';
import { NavigationService } from '@/services/navigation';
import {
  useRefreshHandle,
  useRefreshWidgetsRefsFactory,
  type WidgetProps,
  WidgetsCommonStyles,
} from '../widget';
import { MyBidWidget, MyBidWidgetModel } from './bids';
import { MyObjectsWidget, MyObjectsWidgetModel, MyObjectsWidgetStatusesModel } from './objects';

const KEYS = ['MyBids', 'MyObjects'] as const;

/** By then the counts that came together with the bids' are drawn. */
const DRAW_TIME = 300;

/** What the user's clients have brought, refreshed as one widget. */
export const MyContactsWidget = observer(function MyContactsWidget({ ref, style }: WidgetProps) {
  const { toEavList } = useEavNavigation();
  const [bids] = useState(() => new MyBidWidgetModel());
  const [objects] = useState(() => new MyObjectsWidgetModel(new MyObjectsWidgetStatusesModel(toEavList)));
  const { refMap, onRefresh } = useRefreshWidgetsRefsFactory(KEYS);
  useRefreshHandle(ref, onRefresh);
  // Runs after the bids widget has begun its load. Drawn meanwhile, the other tabs would delay the first numbers.
  useLayoutEffect(() => {
    const loaded = when(() => !bids.loading);
    NavigationService.holdHiddenTabs(
      loaded.then(() => new Promise((resolve) => setTimeout(resolve, DRAW_TIME))),
    );
  }, [bids]);
  return (
    <View style={style}>
      <MyBidWidget ref={refMap.MyBids} model={bids} />
      {!bids.creatorFormPanelVisible && (
        <>
          <View style={WidgetsCommonStyles.Separator} />
          <MyObjectsWidget ref={refMap.MyObjects} model={objects} />
        </>
      )}
    </View>
  );
});
