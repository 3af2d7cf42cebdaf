// node scripts/preview.mjs NAME [--dev]: an export of its own, so that several people can look at their work at once.
import { createRequire } from 'node:module';
import { exportApp, root } from './tools.mjs';

const [name = 'mine'] = process.argv.slice(2).filter((word) => !word.startsWith('--'));
const dist = `dist/preview-${name}`;
await exportApp('web', dist);
process.chdir(root);
const require = createRequire(import.meta.url);
require('tsx/cjs');
const { serve } = require('./serve.ts');
await serve({ dist, port: 0, environment: process.argv.includes('--dev') ? 'development' : 'production' });
