import { registerScreens } from '@/services/navigation';

registerScreens({ SignIn: () => import('./Signin') }, 'nothing');
