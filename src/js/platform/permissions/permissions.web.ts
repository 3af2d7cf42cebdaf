import type { Permissions } from './types';

/** A browser asks by itself when the camera or a file is chosen, and shows no notifications of this app. */
const state: Permissions['check'] = async (permission) =>
  permission === 'notifications' ? 'unavailable' : 'granted';

export const permissions: Permissions = { check: state, request: state };
