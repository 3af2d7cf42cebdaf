import { useEffect } from 'react';
import { type ScreenOptions, useMainBottomTabScreen } from '@/services/navigation';
import { useConfigured } from '@/services/scripts';
import { AppMainBottomTabsService, openPressedNotifications } from '@/services/signedIn';
import { SectionInProgress } from './SectionInProgress';

export const options: ScreenOptions = { bottomTabsVisible: true };

/** The first tab: it is drawn at once, and the session comes to life when the configurations have followed. */
export default function DesktopsMainPage() {
  useMainBottomTabScreen();
  const isConfigured = useConfigured();
  useEffect(() => {
    if (isConfigured) new AppMainBottomTabsService().loadAllServices();
  }, [isConfigured]);
  useEffect(openPressedNotifications, []);
  return <SectionInProgress title="Рабочий стол" />;
}
