/*
 * Opens the screen that makes an object of the agency out of an external one, and declares what
 * that screen receives.
 */
import { AnalyticsService } from '@/services/analytics';
import { NavigationService, NAVIGATION_COMPONENTS as SCREENS } from '@/services/navigation';
import { EExternalObjectActions } from './constants';
import type { ExternalObjectModel } from './ExternalObjectModel';

/**
 * Merges into the shared interface, so the name of the screen is tied to the type of its props.
 */
declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    ExternalObjectCreationObjectRealtyPage: { externalObjectModel: ExternalObjectModel };
  }
}

/** Creates an object of the agency from an external one. */
export function toExternalObjectCreationObjectRealtyPage(passProps: {
  externalObjectModel: ExternalObjectModel;
}) {
  // Logged before the screen opens, so the event counts the intent even if the user then closes
  // the form.
  AnalyticsService.logExternalObjectActionEvent({ action: EExternalObjectActions.crateObjectRealty });
  void NavigationService.showModal({ name: SCREENS.ExternalObjectCreationObjectRealtyPage.name, passProps });
}
