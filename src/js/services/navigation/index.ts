export {
  type ComponentLayout,
  type ScreenOptions,
  type ScreenProps,
  useComponentId,
  useHardwareBack,
} from '@/platform/navigation';
export {
  useIsSelectedTab,
  useMainBottomTabScreen,
  useNavigationButtonPressed,
  useNavigationStatusBarAppearance,
} from './hooks';
export { NavigationService } from './NavigationService';
export { MODALIZE_NAVIGATION_COMPONENTS, NAVIGATION_COMPONENTS, type ScreenName } from './names';
export { registerScreens, type ScreenNeeds } from './registerScreens';
export { type PreviewProps, setBlankPreview, setPreviewRoot, setSignedRoot, setSignInRoot } from './roots';
export * from './routes';
export type { ScreenComponent, ScreenInputs, ScreenLayout } from './screenInputs';
export { BottomTabDotIndicatorService, type BottomTabId, EBottomTabId, MAIN_BOTTOM_TABS_SET } from './tabs';
