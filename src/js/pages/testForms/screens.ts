import { registerScreens } from '@/services/navigation';

registerScreens({ TestCreationFormGenerator: () => import('./TestCreationFormGenerator') });
