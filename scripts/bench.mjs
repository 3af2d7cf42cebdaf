// npm run bench [-- REVISION] [--only "part of a name"]… [--runs N]: measures the app, beside an earlier revision if one
// is named.
import { execFileSync } from 'node:child_process';
import { mkdtempSync, symlinkSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import { findBrowser, install, root } from './tools.mjs';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { only: { type: 'string', multiple: true }, runs: { type: 'string' } },
});
const [revision] = positionals;
const git = (...words) => execFileSync('git', words, { cwd: root, stdio: 'inherit' });

await install();
process.env.CHROMIUM = findBrowser();
process.chdir(root);
const require = createRequire(import.meta.url);
require('tsx/cjs');

/** Each revision is built with its own tools and has its own server, since both affect its speed. */
async function builtApp(title, tree) {
  const { build } = await import(pathToFileURL(join(tree, 'scripts/tools.mjs')));
  return { title, dist: await build('web'), listen: require(join(tree, 'local-platform/listen.ts')).listen };
}

const apps = [await builtApp('now', root)];
if (revision) {
  const tree = mkdtempSync(join(tmpdir(), 'bench-'));
  git('worktree', 'add', '--detach', tree, revision);
  process.on('exit', () => git('worktree', 'remove', '--force', tree));
  symlinkSync(join(root, 'node_modules'), join(tree, 'node_modules'));
  apps.push(await builtApp(revision, tree));
}

await require('../bench/run.ts').runBench(apps, { only: values.only, runs: Number(values.runs ?? Infinity) });
