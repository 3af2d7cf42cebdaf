import { registerScreens } from '@/services/navigation';

registerScreens({ RelationFieldPickerModalize: () => import('./RelationFieldPickerModalize') });
