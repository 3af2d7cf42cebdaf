import { ApplicationDeviceInfoService, isOwnAddress } from '@/services/environment';
import { mainUserStore } from '@/stores/mainUser';

/**
 * The headers with which a picture or file is asked for. The person's token goes to the platform's own hosts only:
 * a photo may lie anywhere.
 */
export function platformHeaders(address: string): Record<string, string> {
  const { token_type: tokenType = '', access_token: accessToken = '' } = mainUserStore;
  return {
    ...(isOwnAddress(address) &&
      ApplicationDeviceInfoService.getAuthorizationHeaderField({ tokenType, accessToken })),
    ...ApplicationDeviceInfoService.getDefaultHeadersForRequest(),
  };
}
