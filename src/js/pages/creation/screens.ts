import { registerScreens } from '@/services/navigation';

registerScreens({ EavStepCreationPage: () => import('./EavStepCreationPage') }, 'forms');
