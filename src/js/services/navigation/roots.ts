import BELL from '@assets/navigationIcons/bell.png';
import CHAT from '@assets/navigationIcons/chat.png';
import HOME from '@assets/navigationIcons/home.png';
import MENU from '@assets/navigationIcons/menu.png';
import TASK from '@assets/navigationIcons/task.png';
import type { ImageSourcePropType } from 'react-native';
import { NavigationService } from './NavigationService';
import { NAVIGATION_COMPONENTS, type ScreenName } from './names';
import { type BottomTabId, EBottomTabId } from './tabs';

/** Inputs of the first screen after a start or a sign-in. */
export interface PreviewProps {
  fromAuthScreen?: boolean;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    Preview: PreviewProps;
  }
}

const tab = (id: BottomTabId, name: ScreenName, icon: ImageSourcePropType, label: string) => ({
  children: [{ id, name, options: { bottomTab: { icon, label }, bottomTabsVisible: true } }],
});

export const setPreviewRoot = (passProps?: PreviewProps) =>
  NavigationService.setRoot(
    { component: { name: NAVIGATION_COMPONENTS.Preview.name, passProps } },
    'setPreviewRoot',
  );

export const setSignInRoot = () =>
  NavigationService.setRoot({ stack: { children: [{ name: NAVIGATION_COMPONENTS.SignIn.name }] } }, 'SignIn');

export const setSignedRoot = () =>
  NavigationService.setRoot(
    {
      bottomTabs: {
        children: [
          tab(EBottomTabId.DESKTOP, NAVIGATION_COMPONENTS.DesktopsMainPage.name, HOME, 'Рабочий стол'),
          tab(EBottomTabId.CONFERENCES, NAVIGATION_COMPONENTS.ConferencesList.name, CHAT, 'Конференции'),
          tab(EBottomTabId.TASK, NAVIGATION_COMPONENTS.BottomTabTasksList.name, TASK, 'Задачи'),
          tab(EBottomTabId.NOTIFICATION, NAVIGATION_COMPONENTS.NotificationList.name, BELL, 'Уведомления'),
          tab(EBottomTabId.MENU, NAVIGATION_COMPONENTS.Menu.name, MENU, 'Меню'),
        ],
      },
    },
    'setSignedRoot',
  );

export const setBlankPreview = () =>
  NavigationService.setRoot(
    { stack: { children: [{ name: NAVIGATION_COMPONENTS.Blank.name }] } },
    'setBlankPreview',
  );
