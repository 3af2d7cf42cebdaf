import { settings } from '@/platform/device';
import { EnvironmentDev, EnvironmentProd } from './environments';

export { ApplicationDeviceInfoService } from './ApplicationDeviceInfoService';

/** The one record that everyone reads: where the back-ends are, how to sign in there, which aids are on. */
export const CurrentEnvironment =
  settings.environment === 'development' ? new EnvironmentDev(settings) : new EnvironmentProd(settings);

const { baseUrl, baseWebUrl, javaBaseUrl, popularRelationHost } = CurrentEnvironment;
const ownOrigins = new Set(
  [baseUrl, baseWebUrl, javaBaseUrl, popularRelationHost, ...Object.keys(settings.passedOn ?? {})].map(
    (own) => new URL(own).origin,
  ),
);

/** Whether the access token may travel to this address: one that only looks like ours has another scheme, host or port. */
export function isOwnAddress(address: string): boolean {
  try {
    return ownOrigins.has(new URL(address).origin);
  } catch {
    return false;
  }
}
