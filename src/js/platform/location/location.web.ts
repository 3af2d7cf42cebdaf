import { wait } from '@/utils/wait';
import type { DeviceLocation } from './types';

/** Firefox reports nothing while its question stays open. A later answer takes effect with the next press. */
const QUESTION_TIME = 20_000;

const ask = (options: PositionOptions) =>
  new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, options),
  );

export const deviceLocation: DeviceLocation = {
  async requestPermission() {
    if (!navigator.geolocation) return 'unavailable';
    const known = await navigator.permissions?.query({ name: 'geolocation' }).catch(() => undefined);
    if (known?.state === 'granted') return 'granted';
    if (known?.state === 'denied') return 'blocked';
    try {
      // A browser asks only when a position is requested. So one is requested, with no time to find it.
      const answer = ask({ timeout: 0 }).then(() => 'granted' as const);
      return await Promise.race([answer, wait(QUESTION_TIME).then(() => 'unavailable' as const)]);
    } catch (error) {
      const { code, PERMISSION_DENIED } = error as GeolocationPositionError;
      return code === PERMISSION_DENIED ? 'denied' : 'granted';
    }
  },
  async getPosition(limits) {
    const { coords } = await ask({ enableHighAccuracy: true, ...limits });
    return { lat: coords.latitude, lng: coords.longitude };
  },
};
