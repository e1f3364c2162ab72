/*
 * Answers the app's requests for native modules by name, from fixed constants, a few simulated
 * modules and the objects that mock makes. The returned lookup builds a module when its name is
 * first asked for and keeps it, so later requests get the same object. Network calls take the
 * longest path: Networking accepts the argument shapes of both systems and passes the query to
 * send, whose answer goes back to the app as events through tell.
 */
import type { Screen } from '../layout/layOut';
import { asyncNoop, isProbe, mock } from './mocks';
import { type FormPart, multipart } from './multipart';
import type { SendRequest } from './requests';

export interface NativeError {
  message: string;
  isFatal: boolean;
  stack?: { methodName: string }[];
}

interface Phone {
  screen: Screen;
  /** The path of the bundle. Its pictures are beside it. */
  bundle: string;
  /** The address that has opened the app. */
  link?: string;
  sendRequest: SendRequest;
  /** Sends the app an event. */
  tell(event: string, given: unknown): void;
  report(error: NativeError): void;
  /** Native modules that other files simulate. */
  others: Record<string, object>;
}

interface Data {
  string?: string;
  formData?: FormPart[];
}
interface IosQuery {
  method: string;
  url: string;
  headers: Record<string, string>;
  data?: Data;
}
/**
 * Four or five arguments, since data may be left out, so it cannot be mistaken for the iOS call
 * with its two. The headers come as pairs, not as an object.
 */
type AndroidQuery = [method: string, url: string, id: number, headers: [string, string][], data?: Data];

/**
 * For example, ['camera', 'photos'] gives { camera: 'granted', photos: 'granted' }.
 */
const granted = async (permissions: string[]) => Object.fromEntries(permissions.map((name) => [name, 'granted']));
const notifications = async () => ({ status: 'granted', settings: {} });

/** Modules that only development builds have, or that React Native can do without. */
const missing =
  /^(Native(Performance|IntersectionObserver|MutationObserver)Cxx|EXDevLauncher|Expo(Go|Updates)|Dev(LoadingView|Settings|Menu)|LogBox|RedBox)$/;

/** The native modules of React Native and of most libraries, by name. Most calls do nothing. */
export function reactNativeModules({ screen, bundle, link, sendRequest, tell, report, others }: Phone) {
  // The insets are split off because size is spread into both the window and the safe-area frame,
  // which hold plain measures only.
  const { insets, ...size } = screen;
  const window = { ...size, scale: 3, fontScale: 1 };
  // Keyed by module name. getConstants below reads from here and gives an empty object for a
  // module without an entry.
  const constants: Record<string, object> = {
    AppState: { initialAppState: 'active' },
    BlobModule: { BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' },
    DeviceInfo: { Dimensions: { window, screen: window } },
    I18nManager: { isRTL: false, doLeftAndRightSwapInRTL: true },
    PlatformConstants: {
      reactNativeVersion: { major: 0, minor: 86, patch: 0 },
      Version: 34,
      osVersion: '18.1',
      systemName: 'iOS',
      interfaceIdiom: 'phone',
    },
    RNCSafeAreaContext: { initialWindowMetrics: { insets, frame: { x: 0, y: 0, ...size } } },
    SourceCode: { scriptURL: `file://${bundle}` },
    StatusBarManager: { HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0 },
  };

  // Carries out one request and reports it under its id. Callers don't wait for it: a form or
  // request that fails is told to the app as an event as well.
  const send = async (id: number, { method, url, headers, data }: IosQuery) => {
    try {
      const form = data?.formData && (await multipart(data.formData, sendRequest));
      // With a form, the app's own content type is dropped in whatever case it is written.
      // Otherwise 'content-type' and the 'Content-Type' added below would both be in the object,
      // as keys are case-sensitive.
      const own = Object.entries(headers).filter(([name]) => !form || name.toLowerCase() !== 'content-type');
      const {
        status,
        headers: responseHeaders,
        body,
      } = await sendRequest({
        method,
        url,
        headers: { ...Object.fromEntries(own), ...(form && { 'Content-Type': form.type }) },
        body: form?.body ?? data?.string,
      });
      // The app gets the status first, then the whole body as one text, then the completion, where
      // null means that there was no error.
      tell('didReceiveNetworkResponse', [id, status, responseHeaders, url]);
      tell('didReceiveNetworkData', [id, body.toString()]);
      tell('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      tell('didCompleteNetworkResponse', [id, String(error), false]);
    }
  };
  // The last id given to a request of the iOS kind. The first one gets 1.
  let requests = 0;
  const known: Record<string, object> = {
    AccessibilityInfo: { isReduceMotionEnabled: (answer: (is: boolean) => void) => answer(false) },
    AppState: { getCurrentAppState: (answer: (state: object) => void) => answer({ app_state: 'active' }) },
    ExceptionsManager: { reportException: report },
    IntentAndroid: { getInitialURL: async () => link ?? null },
    LinkingManager: { getInitialURL: async () => link ?? null },
    NativeMicrotasksCxx: { queueMicrotask },
    Networking: {
      sendRequest(...given: AndroidQuery | [IosQuery, (id: number) => void]) {
        // The number of arguments tells the systems apart: a query and a callback on iOS, separate
        // values on Android.
        if (given.length === 2) {
          const [query, announce] = given;
          requests += 1;
          // The app must know the id before the first event that carries it, so this comes before
          // send.
          announce(requests);
          void send(requests, query);
        } else {
          // On Android, the app numbers its requests itself.
          const [method, url, id, headers, data] = given;
          void send(id, { method, url, headers: Object.fromEntries(headers), data });
        }
      },
    },
    NitroModules: { install: () => undefined },
    RNCNetInfo: {
      getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true, details: {} }),
    },
    RNCImageCropPicker: {
      openCropper: async ({ path }: { path: string }) => ({
        path,
        sourceURL: path,
        width: 1200,
        height: 1200,
        size: 1000,
        mime: 'image/png',
      }),
    },
    RNPermissions: {
      check: async () => 'granted',
      checkLocationAccuracy: async () => 'full',
      checkMultiple: granted,
      checkNotifications: notifications,
      request: async () => 'granted',
      requestMultiple: granted,
      requestNotifications: notifications,
    },
    WorkletsModule: { installTurboModule: () => true },
    ...others,
  };

  // All feature flags have React Native's own defaults.
  const modules: Record<string, object> = { NativeReactNativeFeatureFlagsCxx: mock({}, () => () => undefined) };
  return (name: string): object | null => {
    if (isProbe(name) || missing.test(name)) return null;
    // Members of a known module come after getConstants, so an entry can bring its own. Unknown
    // names are fine too, as spreading undefined adds nothing.
    return (modules[name] ??= mock({ getConstants: () => constants[name] ?? {}, ...known[name] }, () => asyncNoop));
  };
}
