export { ClipboardService } from './ClipboardService';
export { DeviceInfoService } from './DeviceInfoService';
export { KeyboardAdjustService } from './KeyboardAdjustService';
export { PermissionsService } from './PermissionsService';
export { PhoneService } from './PhoneService';
export type { ActionPhone } from './phoneActions';
export { SettingsLinkingService } from './SettingsLinkingService';
export { ShareService } from './ShareService';
