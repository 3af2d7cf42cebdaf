import { useEffect } from 'react';
import { type ScreenOptions, useMainBottomTabScreen } from '@/services/navigation';
import { AppMainBottomTabsService, openPressedNotifications } from '@/services/signedIn';
import { SectionInProgress } from './SectionInProgress';

export const options: ScreenOptions = { bottomTabsVisible: true };

/** The first tab: once it shows, the signed-in session comes to life. */
export default function DesktopsMainPage() {
  useMainBottomTabScreen();
  useEffect(() => {
    new AppMainBottomTabsService().loadAllServices();
    return openPressedNotifications();
  }, []);
  return <SectionInProgress title="Рабочий стол" />;
}
