import { NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';

/** Opens the list of bids. */
export const toLeads = ({ componentId, passProps }: { componentId: string; passProps?: object }) =>
  NavigationService.push(componentId, { name: NAVIGATION_COMPONENTS.BidList.name, passProps });
