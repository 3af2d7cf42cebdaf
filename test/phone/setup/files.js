// Files, and the system's own screens for picking and showing them.

// Like FileSystemFile.kt and FileSystemDirectory.kt: a missing file cannot be deleted, and the body of a
// refusal is not saved. For an iPhone, files outside the app's own folders do not exist
// (FileSystemFile.swift).
jest.mock('expo-file-system', () => {
  const { Platform } = require('react-native');
  const { files } = require('../device').device;
  const remove = (uri) => {
    if (!files.delete(uri)) throw new Error(`uri '${uri}' does not exist`);
  };
  class File {
    constructor(...parts) {
      this.uri = parts.map((part) => part.uri ?? part).join('');
    }
    get exists() {
      const isReadable = Platform.OS !== 'ios' || /^file:\/\/\/(cache|documents)\//.test(this.uri);
      return isReadable && files.has(this.uri);
    }
    get size() {
      return files.get(this.uri)?.length ?? 0;
    }
    get contentUri() {
      return this.uri.replace('file:///', 'content://files/');
    }
    delete() {
      remove(this.uri);
    }
    static async downloadFileAsync(url, to, { headers }) {
      const reply = await globalThis.localPlatform.request(url, { headers });
      if (!reply.ok) throw new Error(`response has status: ${reply.status}`);
      files.set(to.uri, Buffer.from(await reply.arrayBuffer()));
      return to;
    }
  }
  class Directory {
    constructor(uri) {
      this.uri = uri;
    }
    get inside() {
      return [...files.keys()].filter((uri) => uri.startsWith(`${this.uri}/`));
    }
    get exists() {
      return this.inside.length > 0;
    }
    create() {}
    delete() {
      for (const uri of this.inside) remove(uri);
    }
  }
  return {
    File,
    Directory,
    Paths: { document: { uri: 'file:///documents/' }, cache: { uri: 'file:///cache/' } },
  };
});

// Like copyPHAsset in FileSystemHelpers.swift.
jest.mock('expo-file-system/legacy', () => ({
  async copyAsync({ from, to }) {
    const { files, fileOfPhoto } = require('../device').device;
    const photo = files.get(fileOfPhoto(from.replace('ph://', '')));
    if (files.has(to)) throw new Error(`File '${to}' already exists`);
    if (!photo) throw new Error(`Failed to copy '${from}'`);
    files.set(to, photo);
  },
}));

// Like IntentLauncherModule.kt: resolves when the other app is left, and opens no second one before.
jest.mock('expo-intent-launcher', () => ({
  startActivityAsync: (_action, { data, type }) =>
    new Promise((resolve, reject) => {
      const { device } = require('../device');
      if (device.viewer) {
        reject(Object.assign(new Error('It is already started'), { code: 'E_ACTIVITY_ALREADY_STARTED' }));
        return;
      }
      const close = () => {
        device.viewer = undefined;
        resolve({ resultCode: 0 });
      };
      device.viewer = { data, type, close };
    }),
}));

// Like DocumentPickerModule.kt: copies each document, and refuses a second call while the picker is open.
jest.mock('expo-document-picker', () => ({
  getDocumentAsync: () =>
    new Promise((resolve, reject) => {
      const { device } = require('../device');
      if (device.pick) {
        reject(Object.assign(new Error('Picking in progress'), { code: 'ERR_PICKING_IN_PROGRESS' }));
        return;
      }
      device.pick = (documents) => {
        device.pick = undefined;
        const assets = documents.map(({ name, mimeType, bytes }) => {
          const uri = `file:///cache/DocumentPicker/${device.files.size}${/\.\w+$/.exec(name)}`;
          device.files.set(uri, bytes);
          return { uri, name, mimeType, size: bytes.length };
        });
        resolve({ canceled: false, assets });
      };
    }),
}));

// Like ImageManipulatorContext.swift and ImageRef.swift: each holds a whole picture until its release.
jest.mock('expo-image-manipulator', () => {
  const { held, files } = require('../device').device;
  class Held {
    constructor(path) {
      this.path = path;
      held.add(this);
    }
    release() {
      held.delete(this);
    }
    async renderAsync() {
      return new Held(this.path);
    }
    async saveAsync() {
      if (!held.has(this)) throw new Error('Native shared object was released');
      const uri = `file:///cache/ImageManipulator/${files.size}.jpg`;
      files.set(uri, Buffer.from([0xff, 0xd8, 0xff, 0xe0]));
      return { uri };
    }
  }
  return { SaveFormat: {}, ImageManipulator: { manipulate: (path) => new Held(path) } };
});

// Like KeepAwakeModule.swift.
jest.mock('expo-keep-awake', () => {
  const { awake } = require('../device').device;
  return {
    activateKeepAwakeAsync: async (tag) => void awake.add(tag),
    deactivateKeepAwake: async (tag) => void awake.delete(tag),
  };
});

// Like MediaLibraryPermissionPromiseWrapper.kt: Android asks again if only some photos are allowed.
jest.mock('expo-media-library', () => {
  const { device } = require('../device');
  const answer = async () => {
    const { photoAccess } = device;
    return { granted: photoAccess !== 'none', canAskAgain: true, accessPrivileges: photoAccess };
  };
  return {
    getPermissionsAsync: answer,
    requestPermissionsAsync() {
      if (device.photoAccess !== 'all') device.questions += 1;
      return answer();
    },
  };
});

// Like AssetUtils.kt and MediaLibraryUtilities.swift.
jest.mock('expo-media-library/legacy', () => {
  const { Platform } = require('react-native');
  const { device } = require('../device');
  return {
    MediaType: {},
    SortBy: {},
    getAssetsAsync: async () => ({
      assets: device.photos.map((filename) => ({
        filename,
        uri: Platform.OS === 'ios' ? `ph://${filename}` : device.fileOfPhoto(filename),
      })),
      hasNextPage: false,
    }),
  };
});

// Like ImagePickerModule.kt: a photo taken after Android had ended the app is returned once.
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  getPendingResultAsync: async () => {
    const { device } = require('../device');
    const uri = device.photoOfEndedApp;
    device.photoOfEndedApp = undefined;
    return uri ? { canceled: false, assets: [{ uri, mimeType: 'image/jpeg' }] } : null;
  },
}));
