import { registerScreens } from '@/services/navigation';

registerScreens({ TermsOfUseModalize: () => import('./TermsOfUseModalize') }, 'nothing');
