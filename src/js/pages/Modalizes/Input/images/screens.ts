import { registerScreens } from '@/services/navigation';

registerScreens({ ImageEditorModalize: () => import('./ImageEditorModalize') });
