import { registerScreens } from '@/services/navigation';

registerScreens({ ChooseTimeRangeModalize: () => import('./TimeRangePicker') });
