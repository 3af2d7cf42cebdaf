import { ApplicationDeviceInfoService, isOwnAddress } from '@/services/environment';
import { mainUserStore } from '@/stores/mainUser';

/**
 * The request headers for a picture or file. The user's token is sent only to the platform's own hosts, since
 * photos may have other addresses.
 */
export function platformHeaders(address: string): Record<string, string> {
  const { token_type: tokenType = '', access_token: accessToken = '' } = mainUserStore;
  return {
    ...(isOwnAddress(address) &&
      ApplicationDeviceInfoService.getAuthorizationHeaderField({ tokenType, accessToken })),
    ...ApplicationDeviceInfoService.getDefaultHeadersForRequest(),
  };
}
