import type { ComponentType } from 'react';
import type { ImageSourcePropType } from 'react-native';

/** How a shown component looks and behaves. Later layers win: defaults, the screen's own, the opener's, merges. */
export interface ScreenOptions {
  /** How it comes and goes: screens slide, modals rise, overlays just appear and go, or fade out. */
  animation?: 'slide' | 'rise' | 'fade' | 'none';
  /** The background that is drawn behind the component. */
  backgroundColor?: string;
  statusBar?: { backgroundColor?: string; style?: 'dark' | 'light' };
  /** Whether the bottom tabs are seen below this screen. */
  bottomTabsVisible?: boolean;
  bottomTab?: {
    icon?: ImageSourcePropType;
    /** What a screen reader says: no tab shows a title. */
    label?: string;
    badge?: string;
    badgeColor?: string;
    dotIndicator?: { visible: boolean; color: string };
  };
  /** False where an iPhone's swipe from the left edge does not go back. */
  backSwipe?: boolean;
  /** An overlay lets touches outside its own views through unless it asks for them. */
  interceptTouchOutside?: boolean;
  /** A toast outlives the root it was shown over: it may be what explains the new one. */
  outlivesRoot?: boolean;
  /** For the loader: it stays above everything that opens later, except toasts. */
  staysOnTop?: boolean;
  /** The screen beneath stays in use, with its presses and keys: a toast, a floating button. */
  besideScreen?: boolean;
}

export interface ComponentLayout<P extends object = object> {
  /** A registered name. */
  name: string;
  id?: string;
  passProps?: P;
  options?: ScreenOptions;
}

export interface StackLayout {
  id?: string;
  children: ComponentLayout[];
  options?: ScreenOptions;
}

export type RootLayout =
  | { component: ComponentLayout }
  | { stack: StackLayout }
  | { bottomTabs: { children: StackLayout[]; currentTabIndex?: number } };

/** What every screen and sheet gets beside the inputs of its opener. */
export interface ScreenProps {
  componentId: string;
}

export interface ScreenModule {
  // biome-ignore lint/suspicious/noExplicitAny: the inputs are the opener's business, checked by its type
  default: ComponentType<any>;
  options?: ScreenOptions;
  /** Drawn without gesture root, error screen and safe area: for overlays whose failure must stay unseen. */
  bare?: boolean;
}
export type ScreenLoader = () => Promise<ScreenModule>;

export interface ComponentEvent {
  componentId: string;
  componentName: string;
  componentType: 'Component';
}
