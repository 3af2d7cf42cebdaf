import { deviceInfo } from '@/platform/device';

interface Tokens {
  tokenType: string;
  accessToken: string;
}

/** The headers with which the app presents itself and its user. */
export class ApplicationDeviceInfoService {
  static getDefaultHeadersForRequest() {
    const { applicationId, version, buildNumber } = deviceInfo;
    return { 'User-Agent': `MOBILE-APP-${applicationId} Version:${version} Build:${buildNumber}` };
  }

  static getAuthorizationHeaderField({ tokenType, accessToken }: Tokens) {
    return { Authorization: `${tokenType} ${accessToken}` };
  }

  static getAuthorizationHeadersForRequest(tokens: Tokens) {
    return {
      ...ApplicationDeviceInfoService.getDefaultHeadersForRequest(),
      ...ApplicationDeviceInfoService.getAuthorizationHeaderField(tokens),
    };
  }
}
