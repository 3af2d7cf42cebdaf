// The data on the phone that survive a restart: the app's own, and the protected store as on iOS
// (SecureStoreModule.swift). The script of expo-secure-store uses the latter.

const mockStores = new Map<string, Map<string, string>>();

jest.mock('react-native-mmkv', () => ({
  createMMKV({ id }: { id: string }) {
    const texts = mockStores.get(id) ?? new Map<string, string>();
    mockStores.set(id, texts);
    return {
      getString: (key: string) => texts.get(key),
      set: (key: string, text: string) => texts.set(key, text),
      remove: (key: string) => texts.delete(key),
      getAllKeys: () => [...texts.keys()],
    };
  },
}));

/** The keychain is not deleted. */
export const deleteApp = () => mockStores.clear();

interface Item {
  text: string;
  accessible: number;
}

interface Options {
  keychainService?: string;
  keychainAccessible?: number;
}

const AFTER_FIRST_UNLOCK = 0;
const WHEN_UNLOCKED = 5;

const items = new Map<string, Item>();
const nameOf = (key: string, { keychainService = 'app' }: Options) => `${keychainService}:${key}`;

export const keychain = { isLocked: false };

function check(item: Item | undefined) {
  if (keychain.isLocked && item?.accessible === WHEN_UNLOCKED)
    throw new Error('User interaction is not allowed.');
  return item;
}

globalThis.expo.modules.ExpoSecureStore = {
  AFTER_FIRST_UNLOCK,
  WHEN_UNLOCKED,
  getValueWithKeyAsync: async (key: string, options: Options) =>
    check(items.get(nameOf(key, options)))?.text ?? null,
  async setValueWithKeyAsync(text: string, key: string, options: Options) {
    const name = nameOf(key, options);
    // An update does not change the accessibility of an item.
    const accessible = items.get(name)?.accessible ?? options.keychainAccessible ?? WHEN_UNLOCKED;
    const item = { text, accessible };
    check(item);
    items.set(name, item);
  },
  deleteValueWithKeyAsync: async (key: string, options: Options) => void items.delete(nameOf(key, options)),
};
