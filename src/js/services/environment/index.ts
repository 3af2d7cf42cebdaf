import { settings } from '@/platform/device';
import { EnvironmentDev, EnvironmentProd } from './environments';

export { ApplicationDeviceInfoService } from './ApplicationDeviceInfoService';

/** The one record with the back-ends' addresses, the way to sign in and the developer aids. */
export const CurrentEnvironment =
  settings.environment === 'development' ? new EnvironmentDev(settings) : new EnvironmentProd(settings);

const { baseUrl, baseWebUrl, javaBaseUrl, popularRelationHost } = CurrentEnvironment;
const ownOrigins = new Set(
  [baseUrl, baseWebUrl, javaBaseUrl, popularRelationHost, ...Object.keys(settings.passedOn ?? {})].map(
    (own) => new URL(own).origin,
  ),
);

/** Whether the access token may be sent to this address. Its scheme, host and port must be the platform's. */
export function isOwnAddress(address: string): boolean {
  try {
    return ownOrigins.has(new URL(address).origin);
  } catch {
    return false;
  }
}
