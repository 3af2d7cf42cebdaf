// npm test: all that must hold before a change lands. Ends with one line "N passed, N failed".
import { bin, build, capture, findBrowser, install, run } from './tools.mjs';

await install();

let passed = 0;
let failed = 0;
/** Named again at the end: a long log is read from there. */
const failedNames = [];
const count = (text, pattern) => Number(pattern.exec(text)?.[1] ?? 0);

async function check(name, work) {
  console.log(`\n— ${name}`);
  try {
    const ok = await work();
    if (ok !== false) return void passed++;
  } catch (error) {
    console.error(error.message);
  }
  failed++;
  failedNames.push(name);
}

/** A runner's own tests count one by one; one that ends badly without naming a failure counts as one. */
function add({ code, text }, good, bad) {
  const failures = count(text, bad);
  passed += count(text, good);
  failed += code && !failures ? 1 : failures;
  // Jest's and Playwright's headings of a failure, each with the first line of its reason.
  if (code) failedNames.push(...new Set(text.match(/^ {2}(● (?!Console)|\d+\) ).+\n+.{0,300}/gm)));
}

await check('Lint', async () => (await run(bin('biome'), ['ci', '--error-on-warnings', '.'])) === 0);
await check('Types', async () => (await run(bin('tsc'), ['--noEmit'])) === 0);

async function jest(name, ...options) {
  console.log(`\n— ${name}`);
  const result = await capture(bin('jest'), ['--ci', ...options], { TZ: 'Asia/Vladivostok' });
  add(result, /^Tests:.*?(\d+) passed/m, /^Tests:.*?(\d+) failed/m);
}

await jest('Unit tests');

async function buildBoth() {
  await check('The phone bundle', () => build('android'));
  await check('The browser build', () => build('web'));
  await check('Its sizes', async () => (await run(process.execPath, ['scripts/sizes.mjs'])) === 0);
}

// The walk uses one processor, and leaves the others to the bundler.
await Promise.all([jest('The phone walk', '--config', 'test/phone/jest.config.js'), buildBoth()]);

console.log('\n— Journeys');
const browser = findBrowser();
if (browser) {
  const journeys = await capture(bin('playwright'), ['test'], { CHROMIUM: browser });
  add(journeys, /^\s*(\d+) passed/m, /^\s*(\d+) failed/m);
} else {
  failed++;
  console.error('No browser for the journeys: install Chromium, or name one in the setting CHROMIUM.');
}

if (failedNames.length) console.log(`\n— Failed\n${failedNames.join('\n')}`);
console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
