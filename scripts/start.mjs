// npm start: the whole system on this machine.
import { build, install, root } from './tools.mjs';

await install();
const dist = await build('web');
process.chdir(root);
const { register } = await import('tsx/esm/api');
register();
const { serve } = await import('./serve.ts');
await serve({ dist, port: Number(process.env.PORT ?? 8080) });
