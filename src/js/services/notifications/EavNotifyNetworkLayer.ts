import { api_endpoint, EHttpStatus, NetworkService, type RequestOptions } from '@/services/network';
import { MainUserStorage } from '@/stores/mainUser';

const URL = `${api_endpoint}/cloud-message/device-token`;
const REGISTERED = new Set([EHttpStatus.success, EHttpStatus.created]);

/** Registers this device's push token with the platform. Does nothing without a session. */
export class EavNotifyNetworkLayer extends NetworkService {
  registerDeviceToken(token: string) {
    return this.tell('PUT', token, { success_status: REGISTERED });
  }

  deleteDeviceToken(token: string) {
    return this.tell('DELETE', token, { outlivesSession: true });
  }

  private async tell(method: string, token: string, options?: RequestOptions) {
    const user_info = await MainUserStorage.getUserInfo();
    if (user_info) await this.fetch({ url: URL, method, body: { token } }, { ...options, user_info });
  }
}
