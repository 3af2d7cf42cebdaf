import type { DefaultObjectRealtyStore } from '@/configs/object-realty/form';
import type { EavModel, EavRecord } from '@/eav/model';
import { NavigationService, MODALIZE_NAVIGATION_COMPONENTS as SHEETS } from '@/services/navigation';
import type { FetchErrorRecord } from '@/services/network';

export interface ModerationInputs {
  model: EavModel;
  /** The form of the object's card. */
  store: DefaultObjectRealtyStore;
  /** Gets the object after the platform has accepted it. */
  onNewModel?: (record: EavRecord) => void;
}

export interface RefusedModerationInputs extends ModerationInputs {
  error: FetchErrorRecord;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    sendToModerationModalize: ModerationInputs;
    FailedModerationModalize: RefusedModerationInputs;
    FixFieldModerationModalize: RefusedModerationInputs;
  }
}

export const toSendToModerationModalize = (passProps: ModerationInputs) =>
  NavigationService.showStackModal({ name: SHEETS.SendToModerationModalize.name, passProps });

export const toFailedModerationModalize = (componentId: string, passProps: RefusedModerationInputs) =>
  NavigationService.push(componentId, { name: SHEETS.FailedModerationModalize.name, passProps });

export const toFixFieldModerationModalize = (componentId: string, passProps: RefusedModerationInputs) =>
  NavigationService.push(componentId, { name: SHEETS.FixFieldModerationModalize.name, passProps });
