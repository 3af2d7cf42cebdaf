import { registerScreens } from '@/services/navigation';

registerScreens({ CameraRollPickerModalize: () => import('./CameraRollPickerModalize') });
