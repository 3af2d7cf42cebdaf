import { useEffect, useState } from 'react';
import { MortgageLeadAlias } from '@/configs/mortgage-lead/constants';
import { FullScreenStepCreationWrapper } from '@/eav/creation/frame';
import type { EavRecord } from '@/eav/model';
import { eavNavigation } from '@/eav/navigation';
import { AppRoutesDictionary, type ScreenProps } from '@/services/navigation';
import { navigationStateStore } from '@/stores/navigationState';
import type { SelectedOffersInputs } from '../openers';
import { MPSelectedBankOffersListModel } from './MPSelectedBankOffersListModel';
import './views';

/** On the current tab: the screen that made the lead has gone by then. */
function onNewLeadModel({ id }: EavRecord) {
  const route = AppRoutesDictionary.get(MortgageLeadAlias);
  if (!route) return;
  eavNavigation(navigationStateStore.currentMainBottomTabComponentId).toCardDetail({
    componentName: route.cardDetail?.componentName ?? '',
    passProps: { cardProps: { card: { id }, applicationInfo: route.applicationInfo } },
  });
}

export default function MPSelectedBankOffersList(props: SelectedOffersInputs & ScreenProps) {
  const [model] = useState(() => new MPSelectedBankOffersListModel({ ...props, onNewLeadModel }));
  useEffect(() => void model.init(), [model]);
  return <FullScreenStepCreationWrapper model={model} />;
}
