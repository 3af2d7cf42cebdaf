import { registerScreens } from '@/services/navigation';

registerScreens({ BidList: () => import('./BidPageList') });
