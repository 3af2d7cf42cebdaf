import { deviceInfo } from '../device';
import { push } from './push';

/** Few phones declare them as a feature of their system; a push token is what they are needed for. */
export const hasGoogleServices = async () =>
  deviceInfo.system === 'android' && push.token().then(Boolean, () => false);
