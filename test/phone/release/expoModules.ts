// Expo's native modules. Expo lists the modules of a build, and their functions are read from the Kotlin or
// Swift sources: what one of the systems lacks is missing here, too. Functions without an answer of their own
// return nothing.
import { execFileSync } from 'node:child_process';
import { randomUUID } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import type { Fields } from './engine';

type Listener = (...given: unknown[]) => void;

class EventEmitter {
  private listeners = new Map<string, Set<Listener>>();
  addListener(event: string, listener: Listener) {
    const listening = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, listening.add(listener));
    return { remove: () => listening.delete(listener) };
  }
  emit(event: string, ...given: unknown[]) {
    for (const listener of this.listeners.get(event) ?? []) listener(...given);
  }
}
class NativeModule extends EventEmitter {}
class SharedObject extends EventEmitter {
  /** The object of a file has its address. */
  constructor(readonly uri: unknown) {
    super();
  }
}
class SharedRef extends SharedObject {}

const NAME = /\bName\((?:"(\w+)"|(\w+))\)/;
const FUNCTION = /\b(?:Static)?(Async)?Function(?:<.*?>)?\("(\w+)"/g;
const CLASS = /\bClass(?:<\w+>)?\((?:"(\w+)"|(\w+))/g;

/** The module that a source defines, by its name. */
function readModule(source: string): [name: string, module: Fields] {
  const [, text, constant] = NAME.exec(source)!;
  const name = String(text ?? new RegExp(`\\b${constant} = "(\\w+)"`).exec(source)?.[1]);
  const functions = Object.fromEntries(
    [...source.matchAll(FUNCTION)].map(([, isAsync, own]) => [own, isAsync ? async () => {} : () => {}]),
  );
  const classes = [...source.matchAll(CLASS)].map(([, own, kind]) => {
    class Kind extends SharedObject {}
    Object.assign(Kind.prototype, functions);
    return [own ?? kind, Kind];
  });
  // The functions of a module's view are called on the view.
  const views = { ViewPrototypes: { [name]: functions } };
  return [name, Object.assign(new NativeModule(), functions, Object.fromEntries(classes), views)];
}

/** Every module that a build for this system links. */
function linkedModules(system: string): Record<string, Fields> {
  const command = 'node_modules/.bin/expo-modules-autolinking';
  const told = execFileSync(command, ['resolve', '--platform', system, '--json']).toString();
  const packages: { packageName: string }[] = JSON.parse(told).modules;
  const folders = packages
    .map(({ packageName }) => `node_modules/${packageName}/${system}`)
    .filter(existsSync);
  const files = folders.flatMap((folder) =>
    readdirSync(folder, { recursive: true }).map((file) => `${folder}/${file}`),
  );
  const sources = files
    .filter((file) => /\.(kt|swift)$/.test(file))
    .map((file) => readFileSync(file, 'utf8'));
  return Object.fromEntries(
    sources.filter((source) => /\bModuleDefinition\b/.test(source) && NAME.test(source)).map(readModule),
  );
}

/** The script's global `expo`. `answers` are the answers of single modules, by name. */
export function expoGlobal(system: string, answers: Record<string, Fields>) {
  const modules = linkedModules(system);
  for (const [name, own] of Object.entries(answers)) Object.assign(modules[name]!, own);
  return {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    uuidv4: randomUUID,
  };
}
