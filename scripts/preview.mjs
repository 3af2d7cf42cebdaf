// node scripts/preview.mjs NAME [--dev]: an export of its own, so that several people can look at their work at once.
import { createRequire } from 'node:module';
import { bin, root, run } from './tools.mjs';

const [name = 'mine'] = process.argv.slice(2).filter((word) => !word.startsWith('--'));
const dist = `dist/preview-${name}`;
if (await run(bin('expo'), ['export', '-p', 'web', '--output-dir', dist])) process.exit(1);
process.chdir(root);
const require = createRequire(import.meta.url);
require('tsx/cjs');
const { serve } = require('./serve.ts');
await serve({ dist, port: 0, environment: process.argv.includes('--dev') ? 'development' : 'production' });
