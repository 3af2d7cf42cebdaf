/** The OAuth clients of the local platform. That of a real platform is a setting. */
export const CLIENTS = {
  production: { clientId: 3, clientSecret: 'LocalPlatformSampleSecretForProduction40' },
  development: { clientId: 'zemlar-platform', clientSecret: 'LocalPlatformSampleSecretForDev0' },
} as const;

export type EnvironmentName = keyof typeof CLIENTS;
