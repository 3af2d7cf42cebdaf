import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { useEavNavigation } from '@/eav/navigation';
import {
  type FirstPageWidgetProps,
  useRefreshHandle,
  useRefreshWidgetsRefsFactory,
  WidgetsCommonStyles,
} from '../widget';
import { MyBidWidget, MyBidWidgetModel } from './bids';
import { MyObjectsWidget, MyObjectsWidgetModel, MyObjectsWidgetStatusesModel } from './objects';

const KEYS = ['MyBids', 'MyObjects'] as const;

/** The widgets about the user's clients, which are refreshed together. */
export const MyContactsWidget = observer(function MyContactsWidget({
  ref,
  style,
  onLoaded,
}: FirstPageWidgetProps) {
  const { toEavList } = useEavNavigation();
  const [bids] = useState(() => new MyBidWidgetModel());
  const [objects] = useState(() => new MyObjectsWidgetModel(new MyObjectsWidgetStatusesModel(toEavList)));
  const { refMap, onRefresh } = useRefreshWidgetsRefsFactory(KEYS);
  useRefreshHandle(ref, onRefresh);
  // Runs after the bids widget has begun its load.
  useLayoutEffect(() => when(() => !bids.loading, onLoaded), [bids, onLoaded]);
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
