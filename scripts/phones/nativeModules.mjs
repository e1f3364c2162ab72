// The native halves of a phone, as far as the app needs them to start: they know constants, keep what is stored, and
// say nothing to most calls.
import { randomFillSync, randomUUID } from 'node:crypto';
import { request } from 'node:http';
import { createRequire } from 'node:module';
import { URL } from 'node:url';

/** A library refuses a native half of another version. */
const { version } = createRequire(import.meta.url)('react-native-nitro-modules/package.json');

const size = { width: 390, height: 844, scale: 3, fontScale: 1 };

const constants = {
  AppState: { initialAppState: 'active' },
  BlobModule: { BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' },
  DeviceInfo: { Dimensions: { window: size, screen: size } },
  I18nManager: { isRTL: false, doLeftAndRightSwapInRTL: true },
  PlatformConstants: {
    reactNativeVersion: { major: 0, minor: 86, patch: 0 },
    Version: 34,
    osVersion: '18.1',
    systemName: 'iOS',
    interfaceIdiom: 'phone',
  },
  SourceCode: { scriptURL: 'file:///index.bundle' },
  StatusBarManager: { HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 },
};

/** What a promise, a React element or the engine itself would have: asked for to find out what something is. */
const isProbe = (name) => typeof name === 'symbol' || ['then', '$$typeof'].includes(name);

/** Knows what it is given, and answers everything else by the name of the call. */
export const playing = (known, answer) =>
  new Proxy(known, {
    get: (module, name) => {
      if (name in module || isProbe(name)) return module[name];
      return (module[name] = answer(name));
    },
  });

const soon = () => Promise.resolve();

/** Carries the app's requests to the sandbox, wherever it believes to send them. */
const carrier = (address, tell) => (id, { method, url, headers, data }) => {
  const { pathname, search } = new URL(url);
  const sent = request(new URL(pathname + search, address), { method, headers }, (response) => {
    let text = '';
    tell('didReceiveNetworkResponse', id, response.statusCode, response.headers, url);
    response.on('data', (part) => (text += part));
    response.on('end', () => {
      tell('didReceiveNetworkData', id, text);
      tell('didCompleteNetworkResponse', id, null, false);
    });
  });
  sent.on('error', ({ message }) => tell('didCompleteNetworkResponse', id, message, false));
  sent.end(data?.string);
};

/** The modules of the toolkit and of most libraries. */
export function turboModules({ link, address, tell, fail }) {
  const carry = carrier(address, tell);
  let requests = 0;
  const special = {
    ExceptionsManager: {
      reportException: (error) => error.isFatal && fail(error),
    },
    AppState: { getCurrentAppState: (answer) => answer({ app_state: 'active' }) },
    AccessibilityInfo: { isReduceMotionEnabled: (answer) => answer(false) },
    IntentAndroid: { getInitialURL: async () => link ?? null },
    LinkingManager: { getInitialURL: async () => link ?? null },
    NativeMicrotasksCxx: { queueMicrotask },
    Networking: {
      sendRequest: (...given) => {
        if (typeof given[0] === 'string') {
          // On Android the app counts its requests itself.
          const [method, url, id, headers, data] = given;
          carry(id, { method, url, headers: Object.fromEntries(headers), data });
        } else {
          const [query, announce] = given;
          requests += 1;
          announce(requests);
          carry(requests, query);
        }
      },
    },
    NitroModules: { install: () => undefined },
    WorkletsModule: { installTurboModule: () => true },
  };
  /** What only a build for development has, or what the toolkit does without. */
  const missing = /^(Native(ReactNativeFeatureFlags|Performance|IntersectionObserver|MutationObserver)Cxx|EXDevLauncher|Expo(Go|Updates)|Dev(LoadingView|Settings|Menu)|LogBox|RedBox)$/;
  const modules = {};
  return (name) => {
    if (isProbe(name) || missing.test(name)) return null;
    const known = { getConstants: () => constants[name] ?? {}, ...special[name] };
    return (modules[name] ??= playing(known, () => soon));
  };
}

export class Emitter {
  listeners = new Map();

  addListener(event, listener) {
    const heard = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, heard.add(listener));
    return { remove: () => heard.delete(listener) };
  }
  emit(event, ...given) {
    this.listeners.get(event)?.forEach((listener) => listener(...given));
  }
  removeListener() {}
  removeAllListeners() {}
  listenerCount() {
    return 0;
  }
  startObserving() {}
  stopObserving() {}
}

/** An object that lives on the native side, such as a player. */
export class SharedObject extends Emitter {
  constructor() {
    super();
    return playing(this, () => () => undefined);
  }
}

/** The modules of Expo's libraries. */
export function expoModules() {
  const secrets = {};
  const known = {
    ExpoApplication: { nativeApplicationVersion: '1.0.0', nativeBuildVersion: '1' },
    ExpoAsset: { downloadAsync: async (uri) => uri },
    ExpoCrypto: { randomUUID: () => randomUUID(), getRandomValues: (values) => randomFillSync(values) },
    ExpoDevice: { osVersion: '14', modelName: 'Phone', isDevice: true },
    ExpoFontLoader: { getLoadedFonts: () => [], customNativeFonts: [] },
    ExpoLinking: { getLinkingURL: () => null },
    ExpoLocalization: {
      getLocales: () => [{ languageCode: 'en', languageTag: 'en-GB', regionCode: 'GB' }],
      getCalendars: () => [],
    },
    ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
    ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'token' },
    ExpoSecureStore: {
      getValueWithKeySync: (key) => secrets[key] ?? null,
      setValueWithKeySync: (value, key) => (secrets[key] = value),
    },
    ExponentConstants: { manifest: JSON.stringify({ name: 'app', slug: 'app' }), systemFonts: [] },
  };
  const missing = /Updates|DevLauncher|DevMenu|ExpoGo|ExponentDeviceInfo|ExpoSystemUI/;
  const module = (name) =>
    playing(Object.assign(new Emitter(), known[name]), (member) =>
      // Classes are written with a capital.
      /^[A-Z]/.test(member) && member !== 'ViewPrototypes' ? class extends SharedObject {} : soon,
    );
  const modules = {};
  return new Proxy(modules, {
    has: () => true,
    get: (_, name) => (isProbe(name) || missing.test(name) ? undefined : (modules[name] ??= module(name))),
  });
}

/** The store of keys and values, which begins with what is given. */
export function nitroModules(stored) {
  const files = {};
  const createMMKV = ({ id }) => {
    const file = (files[id] ??= new Map(Object.entries(stored)));
    return {
      id,
      set: (key, value) => void file.set(key, value),
      getString: (key) => file.get(key),
      remove: (key) => file.delete(key),
      contains: (key) => file.has(key),
      getAllKeys: () => [...file.keys()],
      addOnValueChangedListener: () => ({ remove() {} }),
    };
  };
  const factory = { createMMKV, existsMMKV: (id) => id in files, initializeMMKV() {} };
  return {
    createHybridObject: (name) => playing(name === 'MMKVFactory' ? factory : {}, () => () => undefined),
    hasHybridObject: () => true,
    isHybridObject: () => false,
    isBoxedHybridObject: () => false,
    box: (object) => ({ unbox: () => object }),
    version,
  };
}
