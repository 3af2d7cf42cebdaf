import { NAVIGATION_COMPONENTS, NavigationService, type ScreenName } from '@/services/navigation';

/** Replaces the whole app by one of the developers' screens. */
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
