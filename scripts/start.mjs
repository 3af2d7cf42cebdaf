// npm start: the whole system on this machine.
import { createRequire } from 'node:module';
import { build, install, root } from './tools.mjs';

await install();
const dist = await build('web');
process.chdir(root);
const require = createRequire(import.meta.url);
require('tsx/cjs');
const { serve } = require('./serve.ts');
await serve({ dist, port: process.env.PORT });
