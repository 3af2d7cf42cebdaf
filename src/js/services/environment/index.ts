import { settings } from '@/platform/device';
import { EnvironmentDev, EnvironmentProd, isAddressOf } from './environments';

export { ApplicationDeviceInfoService } from './ApplicationDeviceInfoService';

/** The one record that everyone reads: where the back-ends are, how to sign in there, which aids are on. */
export const CurrentEnvironment =
  settings.environment === 'development' ? new EnvironmentDev(settings) : new EnvironmentProd(settings);

/** Whether the access token may be sent to this address. */
export const isOwnAddress = (address: string) => isAddressOf(CurrentEnvironment, address);
