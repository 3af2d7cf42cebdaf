/** The app's short name. The platform signs its own messages to clients with it. */
export const APP_NAME = 'ZQ';
