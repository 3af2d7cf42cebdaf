import { registerScreens } from '@/services/navigation';

registerScreens({ BidRejectModalizes: () => import('./BidRejectModalizes') });
