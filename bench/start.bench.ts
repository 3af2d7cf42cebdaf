import { gzipSync } from 'node:zlib';
import type { Measurement } from './measure';

const measurements: Measurement[] = [
  {
    name: 'Script that the sign-in screen needs, gzipped',
    unit: 'KB',
    runs: 1,
    async take({ open }) {
      const { page, close } = await open({ slowed: 1 });
      const scripts: Promise<Buffer>[] = [];
      page.on('response', (reply) => {
        if (reply.request().resourceType() === 'script') scripts.push(reply.body());
      });
      await page.goto('/');
      await page.getByRole('button', { name: 'Войти' }).waitFor();
      const size = (await Promise.all(scripts)).reduce((sum, body) => sum + gzipSync(body).length, 0);
      await close();
      return size / 1024;
    },
  },
  {
    name: 'From the address to a usable sign-in form',
    unit: 'ms',
    goal: 2000,
    async take({ open }) {
      const { page, close } = await open();
      const started = Date.now();
      await page.goto('/', { waitUntil: 'commit' });
      await page.getByPlaceholder('Email').fill('a');
      const time = Date.now() - started;
      await close();
      return time;
    },
  },
  {
    name: 'From a stored session to a usable desktop',
    unit: 'ms',
    goal: 3000,
    async take({ open }) {
      const { page, close } = await open({ signedIn: true });
      const started = Date.now();
      await page.goto('/', { waitUntil: 'commit' });
      await page.getByRole('tab', { name: 'Рабочий стол', selected: true }).click();
      const time = Date.now() - started;
      await close();
      return time;
    },
  },
];

export default measurements;
