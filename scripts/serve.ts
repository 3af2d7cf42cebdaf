import { readFileSync } from 'node:fs';
import { listen } from '../local-platform/listen';
import { ACCOUNTS, SAMPLE_PASSWORD } from '../local-platform/samples/accounts';

interface Options {
  dist: string;
  port: number;
  environment?: 'production' | 'development';
}

/** The settings of a real platform, if a file names one. */
function ownSettings() {
  try {
    return JSON.parse(readFileSync('settings.json', 'utf8'));
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return undefined;
    throw new Error(`settings.json cannot be read: ${(error as Error).message}`);
  }
}

export async function serve({ dist, port, environment }: Options) {
  const settings = ownSettings();
  const options = { now: new Date(), dist, environment, settings };
  const platform = await listen({ ...options, port }).catch((error) => {
    if (error.code !== 'EADDRINUSE') throw error;
    return listen(options);
  });
  console.log(`\nАгент: ${platform.url}\n`);
  if (!settings?.baseUrl) {
    for (const { email, roleTitle } of ACCOUNTS) console.log(`  ${email.padEnd(32)} ${roleTitle}`);
    console.log(`\n  Пароль у всех: ${SAMPLE_PASSWORD}\n`);
  }
  return platform;
}
