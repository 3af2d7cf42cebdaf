import { registerScreens } from '@/services/navigation';

registerScreens({ SuggestionPickerModalize: () => import('./SuggestionPickerModalize') });
