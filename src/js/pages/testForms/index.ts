import { NAVIGATION_COMPONENTS, NavigationService, type ScreenName } from '@/services/navigation';

/** Makes one of a developer's screens the app's only one. */
const setTestRoot = (name: ScreenName, label: string, passProps?: object) =>
  NavigationService.setRoot({ stack: { children: [{ name, passProps }] } }, label);

export const setTestFilterFormGeneratorRoot = () =>
  setTestRoot(NAVIGATION_COMPONENTS.TestFilterFormGenerator.name, 'setTestFilterFormGeneratorRoot');

export const setCreationFormGeneratorRoot = (passProps?: { alias?: string; recordId?: number }) =>
  setTestRoot(
    NAVIGATION_COMPONENTS.TestCreationFormGenerator.name,
    'setCreationFormGeneratorRoot',
    passProps,
  );

export const setTestImageFields = () =>
  setTestRoot(NAVIGATION_COMPONENTS.TestImageField.name, 'setTestImageFields');
