import { NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';

/** Makes the form of one record the app's only screen. */
export const setCreationFormGeneratorRoot = (passProps?: { alias?: string; recordId?: number }) =>
  NavigationService.setRoot(
    { stack: { children: [{ name: NAVIGATION_COMPONENTS.TestCreationFormGenerator.name, passProps }] } },
    'setCreationFormGeneratorRoot',
  );
