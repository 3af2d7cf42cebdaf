/** The OAuth clients that the local platform knows. A real platform's client is a setting. */
export const CLIENTS = {
  production: { clientId: 3, clientSecret: 'LocalPlatformSampleSecretForProduction40' },
  development: { clientId: 'zemlar-platform', clientSecret: 'LocalPlatformSampleSecretForDev0' },
} as const;

export type EnvironmentName = keyof typeof CLIENTS;
