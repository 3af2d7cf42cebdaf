import { SectionInProgress } from '@/pages/desktop';
import { type ScreenOptions, useMainBottomTabScreen } from '@/services/navigation';

export const options: ScreenOptions = { bottomTabsVisible: true };

export default function BottomTabTasksList() {
  useMainBottomTabScreen();
  return <SectionInProgress title="Задачи" />;
}
