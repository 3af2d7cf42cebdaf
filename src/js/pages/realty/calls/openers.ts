import { NavigationService, NAVIGATION_COMPONENTS as SCREENS } from '@/services/navigation';

export interface CallsInputs {
  objectRealtyId: number;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    ObjectRealtyCalls: CallsInputs;
  }
}

export const toObjectRealtyCalls = (componentId: string, passProps: CallsInputs) =>
  void NavigationService.push(componentId, { name: SCREENS.ObjectRealtyCalls.name, passProps });
