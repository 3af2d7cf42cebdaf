import { registerScreens } from '@/services/navigation';

registerScreens({ TimelineStatusModalize: () => import('./TimelineStatusModalize') });
