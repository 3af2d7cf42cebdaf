import { readFileSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import { parseSettings } from '../local-platform/engine/settings';
import { listen } from '../local-platform/listen';
import { ACCOUNTS, SAMPLE_PASSWORD } from '../local-platform/samples/accounts';

interface Options {
  dist: string;
  /** The port that was given explicitly. */
  port?: string;
  environment?: 'production' | 'development';
}

/** The settings of a real platform, if a file names one. */
function ownSettings() {
  try {
    return parseSettings(readFileSync('settings.json', 'utf8'));
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return undefined;
    console.error(`settings.json cannot be used: ${(error as Error).message}`);
    process.exit(1);
  }
}

export async function serve({ dist, port, environment }: Options) {
  const settings = ownSettings();
  const isOpen = Boolean(process.env.NETWORK);
  const options = { now: new Date(), dist, environment, settings, isOpen };
  const platform = await listen({ ...options, port: Number(port || 8080) }).catch((error) => {
    if (error.code !== 'EADDRINUSE') throw error;
    if (!port) return listen(options);
    // No other port is tried: a web server in front would still send its requests to this one.
    console.error(`Port ${port} is taken`);
    process.exit(1);
  });
  console.log(`\nАгент: ${platform.url}\n`);
  if (isOpen) {
    const addresses = Object.values(networkInterfaces()).flatMap((one) => one ?? []);
    for (const { address, family, internal } of addresses)
      if (family === 'IPv4' && !internal)
        console.log(`  Для всех в этой сети: http://${address}:${platform.port}\n`);
  }
  if (!settings?.baseUrl) {
    for (const { email, roleTitle } of ACCOUNTS) console.log(`  ${email.padEnd(32)} ${roleTitle}`);
    console.log(`\n  Пароль у всех: ${SAMPLE_PASSWORD}`);
    console.log('  Образцы создаются заново при каждом запуске: изменения не сохраняются.\n');
  }
  return platform;
}
