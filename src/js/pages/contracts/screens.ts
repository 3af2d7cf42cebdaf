import { registerScreens } from '@/services/navigation';

registerScreens({ ContractPageCreation: () => import('./ContractPageCreation') });
