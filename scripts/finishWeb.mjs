// Makes the bundler's export ready for a phone's network: cut into scripts, compressed, and named for the cache.
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { FIRST_TAB, hashOf, split } from './split.mjs';

const SCRIPTS = '_expo/static/js/web';

/** Beside an export, not in it: these files are not for browsers. */
export const graphFile = (folder) => `${folder}.graph.json`;
export const weightsFile = (folder) => `${folder}.weights.json`;

// Brotli's highest quality saves a tenth and takes ten times as long: it is for the script that everybody waits for.
const brotli = (isEntry) => ({ params: { [constants.BROTLI_PARAM_QUALITY]: isEntry ? 11 : 9 } });

/** Writes a script with its compressed forms beside it; gives its gzipped size. */
async function writeScript(path, text, isEntry) {
  const [br, gz] = await Promise.all([
    promisify(brotliCompress)(text, brotli(isEntry)),
    promisify(gzip)(text),
  ]);
  await Promise.all([writeFile(path, text), writeFile(`${path}.br`, br), writeFile(`${path}.gz`, gz)]);
  return gz.length;
}

/** Moves the fonts to where a file's name stands for its content; gives the page that names them so. */
function versionFonts(folder, html) {
  mkdirSync(join(folder, 'assets/fonts'), { recursive: true });
  return readdirSync(join(folder, 'fonts')).reduce((page, name) => {
    const plain = `/fonts/${name}`;
    const versioned = `/assets${plain.replace('.', `.${hashOf(readFileSync(join(folder, plain)))}.`)}`;
    renameSync(join(folder, plain), join(folder, versioned));
    return page.replaceAll(plain, versioned);
  }, html);
}

export async function finishWeb(folder) {
  const [bundle, ...others] = readdirSync(join(folder, SCRIPTS));
  if (others.length) throw new Error('The bundler was to give one bundle.');
  const graph = JSON.parse(readFileSync(graphFile(folder), 'utf8'));
  const { entry, scripts, of } = split(readFileSync(join(folder, SCRIPTS, bundle), 'utf8'), graph);
  rmSync(join(folder, SCRIPTS, bundle));
  rmSync(graphFile(folder));

  const weights = await Promise.all(
    [entry, ...scripts].map(async ({ file, text, parts }) => [
      file,
      {
        gzipped: await writeScript(join(folder, SCRIPTS, file), text, file === entry.file),
        modules: Object.fromEntries(parts.map(({ path, code }) => [path, code.length])),
      },
    ]),
  );
  if (!of.has(FIRST_TAB)) throw new Error(`The first tab is no longer ${FIRST_TAB}.`);
  const loads = [...of].map(([path, needed]) => [path, needed.map(({ file }) => file)]);
  writeFileSync(
    weightsFile(folder),
    JSON.stringify({
      entry: entry.file,
      scripts: Object.fromEntries(weights),
      of: Object.fromEntries(loads),
    }),
  );

  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  if (!html.includes(bundle)) throw new Error('The page does not name its bundle.');
  writeFileSync(page, versionFonts(folder, html.replace(bundle, entry.file)));
}
