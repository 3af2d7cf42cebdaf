import { useState } from 'react';
import { View } from 'react-native';
import { useRefreshHandle, useRefreshWidgetsRefsFactory, type WidgetProps } from '../widget';
import { MyBidWidget, MyBidWidgetModel } from './bids';

const KEYS = ['MyBids', 'MyObjects'] as const;

/** What the user's clients have brought, refreshed as one widget. */
export function MyContactsWidget({ ref, style }: WidgetProps) {
  const [bids] = useState(() => new MyBidWidgetModel());
  const { refMap, onRefresh } = useRefreshWidgetsRefsFactory(KEYS);
  useRefreshHandle(ref, onRefresh);
  return (
    <View style={style}>
      <MyBidWidget ref={refMap.MyBids} model={bids} />
    </View>
  );
}
