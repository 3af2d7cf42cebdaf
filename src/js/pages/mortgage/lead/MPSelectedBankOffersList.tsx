/*
 * Opens the lead form for the chosen offers as a full-screen modal. It adds to the navigation
 * props a callback that opens the new lead's card, and the model decides whether to call it after
 * a successful save.
 */
import { useEffect, useState } from 'react';
import { MortgageLeadAlias } from '@/configs/mortgage-lead/constants';
import { FullScreenStepCreationWrapper } from '@/eav/creation/frame';
import type { EavRecord } from '@/eav/model';
import { eavNavigation } from '@/eav/navigation';
import type { ScreenProps } from '@/services/navigation';
import { navigationStateStore } from '@/stores/navigationState';
import type { SelectedOffersInputs } from '../openers';
import { MPSelectedBankOffersListModel } from './MPSelectedBankOffersListModel';
import './views';

/** Opens the card on the current tab, since the screen of the form has closed by then. */
function onNewLeadModel({ id }: EavRecord) {
  // The tab is looked up when the lead has been made, not when the form opens, so a tab changed in
  // between is respected.
  void eavNavigation(navigationStateStore.currentMainBottomTabComponentId).toRouteCard(MortgageLeadAlias, id);
}

export default function MPSelectedBankOffersList(props: SelectedOffersInputs & ScreenProps) {
  // Created once per mount; a new model on a later render would lose the loaded steps and what was
  // entered.
  const [model] = useState(() => new MPSelectedBankOffersListModel({ ...props, onNewLeadModel }));
  // Void keeps the promise of init from being returned to React as a cleanup function.
  useEffect(() => void model.init(), [model]);
  return <FullScreenStepCreationWrapper model={model} />;
}
