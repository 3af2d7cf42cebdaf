export { NavigationProvider, useComponentId, useHardwareBack } from './context';
export { navigationEvents } from './events';
export { navigationTree } from './NavigationTree';
export {
  isRegistered,
  loadWithScreens,
  NotLoadedError,
  prepareScreen,
  registerScreens,
} from './screens';
export type {
  ComponentEvent,
  ComponentLayout,
  RootLayout,
  ScreenLoader,
  ScreenModule,
  ScreenOptions,
  ScreenProps,
  StackLayout,
} from './types';
