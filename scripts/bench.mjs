// npm run bench [-- REVISION] [--only "part of a name"]: measures the app, beside an earlier revision if one is named.
import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, exportApp, findBrowser, install, root } from './tools.mjs';

const words = process.argv.slice(2);
const at = words.indexOf('--only');
const only = at < 0 ? '' : words.splice(at, 2)[1];
const [revision] = words;

await install();
process.env.CHROMIUM = findBrowser();
process.chdir(root);
const dists = [{ title: 'now', dist: await build('web') }];

if (revision) {
  const tree = mkdtempSync(join(tmpdir(), 'bench-'));
  spawnSync('git', ['worktree', 'add', '--detach', tree, revision], { cwd: root, stdio: 'inherit' });
  symlinkSync(join(root, 'node_modules'), join(tree, 'node_modules'));
  const dist = join(root, 'dist', 'bench-before');
  await exportApp('web', dist, tree);
  spawnSync('git', ['worktree', 'remove', '--force', tree], { cwd: root });
  rmSync(tree, { recursive: true, force: true });
  dists.push({ title: revision, dist });
}

const require = createRequire(import.meta.url);
require('tsx/cjs');
await require('../bench/run.ts').runBench(dists, only);
