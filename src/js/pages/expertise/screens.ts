import { registerScreens } from '@/services/navigation';

registerScreens({ ExpertiseModelDetail: () => import('./ExpertiseModelDetail') });
