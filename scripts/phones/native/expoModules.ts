/*
 * Plays the native modules that Expo's libraries ask for by name. `expoModules` returns a proxy
 * that builds a module when it is first read: prepared members are laid over an emitter, and
 * `mock` fills in the others with classes or functions that do nothing. Requests of the app go out
 * through `sendRequest`, photos point to the sandbox, and loaded fonts are noted in the caller's
 * map. Stored secrets and built modules belong to one call of `expoModules`, so another call
 * starts without them.
 */
import { randomFillSync, randomUUID } from 'node:crypto';

import { asyncNoop, Emitter, isProbe, mock, SharedObject } from './mocks';
import type { SendRequest } from './requests';

/** The native module behind `fetch`. */
function fetchModule(sendRequest: SendRequest) {
  // Created empty and filled by `take` once the answer is there; until then the status is
  // undefined and the body empty.
  class NativeResponse extends Emitter {
    private answer: Awaited<ReturnType<SendRequest>> | undefined;
    url = '';
    readonly statusText = '';
    readonly redirected = false;

    take(url: string, answer: Awaited<ReturnType<SendRequest>>) {
      this.url = url;
      this.answer = answer;
      return this;
    }
    get _rawHeaders() {
      return Object.entries(this.answer?.headers ?? {}).map(([name, value]) => [name, String(value)]);
    }
    get status() {
      return this.answer?.status;
    }
    async startStreaming() {
      // The copy gets a buffer of exactly its own length. A Node `Buffer` may be a window into a
      // larger shared one, and `arrayBuffer` would then hand out foreign bytes.
      return new Uint8Array(this.answer?.body ?? []);
    }
    cancelStreaming() {}
    async arrayBuffer() {
      return (await this.startStreaming()).buffer;
    }
    async text() {
      return this.answer?.body.toString() ?? '';
    }
  }
  class NativeRequest extends Emitter {
    constructor(private readonly response: NativeResponse) {
      super();
    }
    async start(
      url: string,
      { method, headers }: { method?: string; headers?: [string, string][] },
      body?: Uint8Array,
    ) {
      // Pairs become an object, so of two headers with the same name the later one is kept.
      const answer = await sendRequest({ method, url, headers: Object.fromEntries(headers ?? []), body });
      return this.response.take(url, answer);
    }
    cancel() {}
  }
  return { NativeRequest, NativeResponse };
}

/** A photo library with a dozen photos of the same dish. The app has access only to these. */
function photoLibrary(sandbox: string) {
  // The id is also the picture's address, which `Asset.getUri` returns as it is. Each photo is one
  // second older than the one before, so photo 0 is the newest.
  const photoAt = (index: number) => ({
    id: `${sandbox}/media/image/upload/v1/tacos/photo-${index}.png`,
    filename: `photo${index}.png`,
    width: 1200,
    height: 1200,
    mediaType: 'image',
    creationTime: Date.now() - index * 1000,
    modificationTime: Date.now() - index * 1000,
  });
  class Query {
    private start = 0;
    within = () => this;
    album = () => this;
    orderBy = () => this;
    limit = () => this;
    offset(start: number) {
      this.start = start;
      return this;
    }
    async exeForMetadata() {
      // An offset other than 0 gives an empty page, so an app that loads page by page finds an end
      // after the 12 photos.
      return this.start ? [] : Array.from({ length: 12 }, (_, index) => photoAt(index));
    }
  }
  class Album {
    readonly id = 'camera';
    static getAll = async () => [new Album()];
    static get = async () => new Album();
    getTitle = async () => 'Camera';
  }
  class Asset {
    constructor(readonly id: string) {}
    static create = async (id: string) => new Asset(id);
    getUri = async () => this.id;
  }
  return { Query, Album, Asset, getPermissionsAsync: async () => ({ accessPrivileges: 'limited' }) };
}

/** Returns every picture unchanged. */
function manipulate(uri: string) {
  const picture = { renderAsync: async () => picture, saveAsync: async () => ({ uri }), release() {} };
  return picture;
}

class FileSystemDirectory {
  constructor(readonly uri: string) {}
  validatePath() {}
}
class FileSystemFile extends FileSystemDirectory {
  readonly exists = true;
  readonly size = 1000;
  delete() {}
}

const folders = {
  bundleDirectory: 'file:///bundle/',
  cacheDirectory: 'file:///cache/',
  documentDirectory: 'file:///documents/',
};

interface Phone {
  /** The address of the sandbox. */
  sandbox: string;
  /** Such as "ja". */
  language: string;
  /** Collects the fonts that the app loads, by name, with their addresses. */
  fonts: Map<string, string>;
  sendRequest: SendRequest;
  /** The data of the push message whose tap has opened the app. */
  message?: object;
  /** Whether the secure storage cannot be read. */
  isLocked: boolean;
}

/** A tap on a push message, in the format of iOS. */
const tapOn = (data: object) => ({
  actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
  notification: {
    date: 0,
    request: {
      identifier: 'message',
      content: { title: 'News', body: 'There is something new' },
      trigger: { type: 'push', payload: data },
    },
  },
});

/**
 * Modules whose name contains one of these words read as undefined, as if the phone did not have
 * them.
 */
const missing = /Updates|DevLauncher|DevMenu|ExpoGo|ExponentDeviceInfo|ExpoSystemUI/;

/** The native modules of Expo's libraries. */
export function expoModules({ sandbox, language, fonts, sendRequest, message, isLocked }: Phone): object {
  const secrets: Record<string, string> = {};
  const known: Record<string, object> = {
    ExpoApplication: { nativeApplicationVersion: '1.0.0', nativeBuildVersion: '1' },
    ExpoAsset: { downloadAsync: async (uri: string) => uri },
    ExpoCrypto: {
      randomUUID: () => randomUUID(),
      getRandomValues: (values: Uint8Array) => randomFillSync(values),
    },
    ExpoDevice: { osVersion: '14', modelName: 'Phone', isDevice: true },
    ExpoFetchModule: fetchModule(sendRequest),
    ExpoFontLoader: {
      getLoadedFonts: () => [...fonts.keys()],
      customNativeFonts: [],
      // The map belongs to the caller, who can look up the address of a loaded font there.
      loadAsync: async (name: string, address: string) => void fonts.set(name, address),
    },
    ExpoImageManipulator: { manipulate },
    ExpoLocalization: {
      // "en" gets the tag "en-GB", while "ja" stays "ja"; the region is GB for both.
      getLocales: () => [
        { languageCode: language, languageTag: language === 'en' ? 'en-GB' : language, regionCode: 'GB' },
      ],
      getCalendars: () => [],
    },
    ExpoMediaLibraryNext: photoLibrary(sandbox),
    ExpoNetwork: { getNetworkStateAsync: async () => ({ type: 'WIFI' }) },
    ExpoNotificationsEmitter: { getLastNotificationResponse: () => message && tapOn(message) },
    ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'token' },
    ExpoSecureStore: {
      getValueWithKeySync(key: string) {
        // Only reading fails on a locked phone; `setValueWithKeySync` does not look at `isLocked`.
        if (isLocked) throw new Error('User interaction is not allowed');
        return secrets[key] ?? null;
      },
      setValueWithKeySync: (value: string, key: string) => void (secrets[key] = value),
    },
    ExponentConstants: { manifest: JSON.stringify({ name: 'app', slug: 'app' }), systemFonts: [] },
    ExponentFileSystem: folders,
    FileSystem: { FileSystemDirectory, FileSystemFile, ...folders },
  };
  // Known members are copied onto an emitter, so that a module can also be listened to. A name
  // without an entry in `known` gives a bare emitter, which `mock` completes on demand.
  const moduleNamed = (name: string) =>
    mock(Object.assign(new Emitter(), known[name]), (member) =>
      // Names with a capital letter belong to classes.
      /^[A-Z]/.test(member) && member !== 'ViewPrototypes' ? class extends SharedObject {} : asyncNoop,
    );
  const modules: Record<string, object> = {};
  return new Proxy(modules, {
    has: () => true,
    get: (_, name) => {
      if (isProbe(name) || missing.test(String(name))) return undefined;
      // Kept after the first request, so that later ones get the same object with its listeners
      // and the members made so far.
      return (modules[String(name)] ??= moduleNamed(String(name)));
    },
  });
}

/**
 * The space at the end of the first part is needed, as the names are split at spaces; without it
 * two would merge into `playernativeControls`.
 */
const viewProps =
  'source placeholder contentFit contentPosition transition tintColor colors locations startPoint endPoint player ' +
  'nativeControls facing enableTorch mode buttonType';

/** The props that the views of Expo's libraries hand on to the native side. */
export const expoViewConfig = {
  validAttributes: Object.fromEntries(viewProps.split(' ').map((name) => [name, true])),
  directEventTypes: { topCameraReady: { registrationName: 'onCameraReady' } },
};
