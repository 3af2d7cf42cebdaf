import { registerScreens } from '@/services/navigation';

registerScreens({ BidCardDetail: () => import('./BidCardDetail') });
