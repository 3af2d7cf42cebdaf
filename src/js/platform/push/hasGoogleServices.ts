import { deviceInfo } from '../device';
import { push } from './push';

/** Tested by requesting a push token, which needs these services: few phones list them as a feature. */
export const hasGoogleServices = async () =>
  deviceInfo.system === 'android' && push.token().then(Boolean, () => false);
