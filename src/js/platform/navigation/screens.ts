import { WordedError } from '@/utils/WordedError';
import type { ScreenLoader, ScreenModule } from './types';

interface Registration {
  load: ScreenLoader;
  needs: string | undefined;
}

const loaders = new Map<string, Registration>();
const loaded = new Map<string, ScreenModule>();

/** Binds names to functions that load a screen when it is first shown. */
export function registerScreens(screens: Record<string, ScreenLoader>, needs?: string) {
  for (const [name, load] of Object.entries(screens)) {
    if (loaders.has(name)) throw new Error(`The screen "${name}" is registered twice`);
    loaders.set(name, { load, needs });
  }
}

export const isRegistered = (name: string) => loaders.has(name);

export function screenModule(name: string): ScreenModule {
  const module = loaded.get(name);
  if (!module) throw new Error(`The screen "${name}" is not loaded`);
  return module;
}

let needed: (needs: string | undefined) => Promise<unknown> | undefined = () => undefined;

/** Sets the loader of what a screen needs besides its own script. It gets the registration's `needs`. */
export function loadWithScreens(need: typeof needed) {
  needed = need;
}

/** The script of a page could not be loaded: there is no connection, or a newer build has replaced it. */
export class NotLoadedError extends WordedError {
  constructor(cause: unknown) {
    super('Не удалось загрузить раздел. Проверьте интернет или обновите страницу', { cause });
  }
}

/** Loads a screen's script, so that it can be drawn at once. */
export async function prepareScreen(name: string): Promise<void> {
  if (loaded.has(name)) return;
  const screen = loaders.get(name);
  if (!screen) throw new Error(`No screen is registered under "${name}"`);
  try {
    await needed(screen.needs);
    loaded.set(name, await screen.load());
  } catch (failure) {
    throw new NotLoadedError(failure);
  }
}
