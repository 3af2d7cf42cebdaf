import { NAVIGATION_COMPONENTS, NavigationService, type ScreenInputs } from '@/services/navigation';

/** Opens the list of bids. */
export const toLeads = ({
  componentId,
  passProps,
}: {
  componentId: string;
  passProps?: ScreenInputs['BidList'];
}) => NavigationService.push(componentId, { name: NAVIGATION_COMPONENTS.BidList.name, passProps });
