// node scripts/sizes.mjs [part of a screen's path]: what a browser loads before the sign-in form and the first tab, or
// for that screen, and what weighs most in it. Fails when the app has outgrown its limits.
import { readFileSync } from 'node:fs';
import { weightsFile } from './finishWeb.mjs';
import { FIRST_TAB, GESTURE_LIBRARIES } from './split.mjs';
import { build, root } from './tools.mjs';

const { entry, scripts, of } = JSON.parse(readFileSync(weightsFile(await build('web')), 'utf8'));
const kilobytes = (bytes) => `${(bytes / 1024).toFixed(1).padStart(6)} KB`;
const modulesOf = (files) => files.flatMap((file) => Object.entries(scripts[file].modules));
/** A package, or a folder two deep in the app. */
const ownerOf = (path) => /(?:.*node_modules\/)(@[^/]+\/[^/]+|[^/]+)|^src\/js\/([^/]+\/[^/]+)|$/.exec(path);

function heaviest(files) {
  const owners = new Map();
  for (const [path, size] of modulesOf(files)) {
    const [, library, folder] = ownerOf(path);
    const owner = library ?? folder ?? 'others';
    owners.set(owner, (owners.get(owner) ?? 0) + size);
  }
  const sorted = [...owners].sort(([, a], [, b]) => b - a).slice(0, 12);
  return sorted.map(([owner, size]) => `${owner} ${Math.round(size / 1024)}`).join(', ');
}

function fail(text) {
  console.error(`  ${text}`);
  process.exitCode = 1;
}

function show(title, files, limit) {
  const size = files.reduce((sum, file) => sum + scripts[file].gzipped, 0);
  console.log(`${kilobytes(size)} gzipped${limit ? ` of ${limit}` : ''}: ${title}`);
  if (files.length) console.log(`  Most of it, in KB before compression: ${heaviest(files)}`);
  if (limit && size > limit * 1024) fail('That is too much: load the rest by an import() of its own.');
}

/** The screens that must come with the first script, even if an `import()` names them, too. */
const firstScreens = readFileSync(`${root}/src/js/app/firstScreens.ts`, 'utf8').matchAll(/'@\/(.+)'/g);

const afterFirstTab = (files) => files.filter((file) => !of[FIRST_TAB].includes(file));
const configurations = afterFirstTab(of['src/js/app/configurations.ts']);
const [wanted] = process.argv.slice(2);

if (wanted) {
  for (const [path, files] of Object.entries(of).filter(([path]) => path.includes(wanted)))
    show(
      `${path}, beyond the configurations`,
      afterFirstTab(files).filter((file) => !configurations.includes(file)),
    );
} else {
  show('to the sign-in form', [entry], 240);
  show('more to the first tab', of[FIRST_TAB], 145);
  show('the configurations, which follow it', configurations);
  for (const [, path] of firstScreens)
    if (of[`src/js/${path}.tsx`].length)
      fail(`${path} would come late: app/start.ts has to load './firstScreens' at once.`);
  if (modulesOf([entry, ...of[FIRST_TAB], ...configurations]).some(([path]) => GESTURE_LIBRARIES.test(path)))
    fail(
      'Every session would load reanimated or gesture-handler: use platform/motion, or an import() of its own.',
    );
}
