// Makes the bundler's export ready for a phone's network: cut into scripts, compressed, and named for the cache.
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { FIRST_TAB, hashOf, split } from './split.mjs';

const SCRIPTS = '_expo/static/js/web';

/** Beside the export, not in it: browsers do not need these files. */
export const graphFile = (folder) => `${folder}.graph.json`;
export const weightsFile = (folder) => `${folder}.weights.json`;

// Brotli's highest quality saves a tenth, but takes ten times as long. So only the first script gets it, for
// which every user has to wait.
const brotli = (isEntry) => ({ params: { [constants.BROTLI_PARAM_QUALITY]: isEntry ? 11 : 9 } });

/** Writes a script and its compressed forms. Resolves with its gzipped size. */
async function writeScript(path, text, isEntry) {
  const [br, gz] = await Promise.all([
    promisify(brotliCompress)(text, brotli(isEntry)),
    promisify(gzip)(text),
  ]);
  await Promise.all([writeFile(path, text), writeFile(`${path}.br`, br), writeFile(`${path}.gz`, gz)]);
  return gz.length;
}

/** Moves the fonts, and adds a hash of the content to their names. Returns the page with the new names. */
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
