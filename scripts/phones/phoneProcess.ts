// The process of one simulated phone (see startPhone.ts): runs the app's bundle for phones with a simulated native side,
// and carries out orders.
import { readFileSync, writeFileSync } from 'node:fs';
import vm from 'node:vm';

import { drawScreen } from './drawing/drawScreen';
import { flowPage } from './drawing/flowPage';
import { faultsOf, sizesOf } from './faults';
import { layouter } from './layout/layOut';
import { isHidden, type View } from './layout/views';
import { animations } from './native/animations';
import { settableClock } from './native/clock';
import { expoModules, expoViewConfig } from './native/expoModules';
import { finger } from './native/finger';
import { gestureHandlers } from './native/gestures';
import { Emitter, mock, SharedObject } from './native/mocks';
import { type NativeError, reactNativeModules } from './native/reactNativeModules';
import { removeNodeGlobals } from './native/removeNodeGlobals';
import { Renderer } from './native/renderer';
import { requestSender, type SendRequest } from './native/requests';
import { socketModule } from './native/sockets';
import { storedKeys } from './native/storedKeys';
import type { Order, PhoneSettings, Report } from './startPhone';

/**
 * The settings come as JSON in the first argument of the process.
 */
const settings: PhoneSettings = JSON.parse(process.argv[2] ?? '');
const { system, bundle, engine, sandbox, link, message, stored, storage, language, screen } = settings;
// Node's versions, kept because the phone's own replace them below.
const { performance: clock, setTimeout: later } = globalThis;
const now = () => clock.now();
const wait = (ms: number) => new Promise<void>((resolve) => later(resolve, ms));

/**
 * Gathers what went wrong since the last report. inspectScreen hands the list over and starts a
 * new one.
 */
let errors: string[] = [];
/** Error messages contain the whole component stack. Its first lines say where the error was. */
const beginningOf = (message: string) => message.split('\n').filter(Boolean).slice(0, 5).join('\n      ');

/**
 * A fatal error 'Oops' with the callers a and b becomes 'the app would crash: Oops (a < b)'. At
 * most six callers are named.
 */
function report({ message, stack = [], isFatal }: NativeError): void {
  const callers = stack.slice(0, 6).map(({ methodName }) => methodName);
  errors.push(`${isFatal ? 'the app would crash: ' : ''}${beginningOf(message)} (${callers.join(' < ')})`);
}
const reportThrown = (what: string) => (error: unknown) =>
  void errors.push(`${what}: ${beginningOf(error instanceof Error ? String(error.stack) : String(error))}`);
// With these two listeners the process lives on after such an error, so it can still carry out
// orders and report what happened.
process.on('uncaughtException', reportThrown('the app would crash'));
process.on('unhandledRejection', reportThrown('unhandled promise rejection'));

/** The modules of the bundle that the native side calls. */
interface Callable {
  /**
   * The bundle registers functions that return the modules, hence the extra call at each use.
   */
  RCTDeviceEventEmitter(): { emit(event: string, given: unknown): void };
  AppRegistry(): { runApplication(name: string, parameters: object): void };
}
/**
 * Empty until the bundle has run and registered its modules, so tell works only after that.
 */
const callable = {} as Callable;
const tell = (event: string, given: unknown) => callable.RCTDeviceEventEmitter().emit(event, given);

/**
 * The order matters from here on: the animations need the renderer's change, and the native
 * modules need the parts made before them.
 */
const renderer = new Renderer(layouter(engine, screen), later);
const motion = animations(renderer.change, later);
/**
 * Shared: expoModules gets this map, and the drawing functions get the same one later.
 */
const fonts = new Map<string, string>();
/**
 * waitForCalm does not count the screen as calm while this is above 0.
 */
let openRequests = 0;
const send = requestSender(sandbox);
const sendRequest: SendRequest = (query) => {
  openRequests += 1;
  // Counts down after a failure too. Otherwise one failed request would keep every later wait
  // going to its limit.
  return send(query).finally(() => (openRequests -= 1));
};
const gestures = gestureHandlers(tell);
const others = {
  NativeDOMCxx: renderer.dom,
  NativeAnimatedModule: motion.module,
  NativeAnimatedTurboModule: motion.module,
  RNGestureHandlerModule: gestures.module,
  WebSocketModule: socketModule(sandbox, tell),
};
const nativeModule = reactNativeModules({ screen, bundle, link, sendRequest, tell, report, others });

const touchTools = { follow: motion.follow, hold: gestures.press, tell, wait, now, setClock: settableClock() };
const act = finger({ renderer, ...screen, ...touchTools });

/** The globals that the native side of a phone provides. They replace Node's. */
const phoneGlobals = {
  // The time is read when the frame is drawn, not when it is asked for. The returned timer is what
  // clearTimeout takes to cancel it.
  requestAnimationFrame: (draw: (time: number) => void) => later(() => draw(now()), 16),
  cancelAnimationFrame: clearTimeout,
  requestIdleCallback: (work: (deadline: object) => void) =>
    later(() => work({ timeRemaining: () => 10, didTimeout: false }), 5),
  cancelIdleCallback: clearTimeout,
  HermesInternal: { getRuntimeProperties: () => ({}), hasPromise: () => true, enablePromiseRejectionTracker() {} },
  RN$Bridgeless: true,
  RN$enableMicrotasksInReact: true,
  RN$registerCallableModule: (name: keyof Callable, module: never) => (callable[name] = module),
  __turboModuleProxy: nativeModule,
  nativeModuleProxy: new Proxy({}, { get: (_, name) => nativeModule(String(name)) ?? undefined }),
  nativeFabricUIManager: mock(renderer.manager, () => () => undefined),
  nativeRuntimeScheduler: {
    // The priority is ignored: each piece of work gets its own timer of 0 ms.
    unstable_scheduleCallback: (_: unknown, work: () => void) => later(work, 0),
    unstable_cancelCallback: clearTimeout,
    // Work is never asked to pause, so it runs through in one go.
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_now: now,
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
  },
  __nativeComponentRegistry__hasComponent: () => true,
  RN$LegacyInterop_UIManager_getConstants: () => ({ RNSScreen: {} }),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
  NitroModulesProxy: storedKeys(stored, storage === 'full'),
  __workletsModuleProxy: mock({}, (name) => () => (/^(create|make|register|get)/.test(name) ? {} : undefined)),
  __reanimatedModuleProxy: mock({}, (name) => () => (name.includes('SettledUpdates') ? [] : {})),
  expo: {
    EventEmitter: Emitter,
    NativeModule: class extends Emitter {},
    SharedObject,
    SharedRef: SharedObject,
    modules: expoModules({ sandbox, language, fonts, sendRequest, message, isLocked: storage === 'locked' }),
    getViewConfig: () => expoViewConfig,
  },
  performance: { now },
  // Node's own libraries, which the simulated native side uses, still need `nextTick`.
  process: { env: { NODE_ENV: 'production' }, nextTick: process.nextTick },
};

type Define = (run: (...given: unknown[]) => void, ...about: unknown[]) => void;
/** Counts the modules that run. The bundle defines each of them with `__d`, which is wrapped here. */
let modulesRun = 0;
let define: Define | undefined;
// The setter must be in place before the bundle runs, as it catches the moment when the bundle
// assigns its own function. The getter then returns the wrapped one.
Object.defineProperty(globalThis, '__d', {
  get: () => define,
  set: (given: Define) => {
    define = (run, ...about) =>
      given(
        (...needed) => {
          // Counted when a module runs, not when it is defined: of 900 defined modules, 40 that
          // have run count as 40.
          modulesRun += 1;
          run(...needed);
        },
        ...about,
      );
  },
});

/**
 * Pieces within a text are joined directly, so '3' and ' likes' give '3 likes', while children of
 * other views go on lines of their own. A hidden view hides all that is in it.
 */
const textOf = ({ viewName, props, children }: View): string => {
  if (isHidden(props)) return '';
  return viewName === 'RCTRawText'
    ? (props.text ?? '')
    : children.map(textOf).join(viewName.endsWith('Text') ? '' : '\n');
};
/**
 * Views without text leave empty lines, which are merged here.
 */
const textsShown = () => renderer.views.map(textOf).join('\n').replace(/\n+/g, '\n').trim();

/**
 * Waits until nothing has changed for half a second. Some screens never stop changing, so it gives up after a while.
 */
async function waitForCalm(): Promise<void> {
  const end = now() + 10_000;
  let before = '';
  let checksWithoutChange = 0;
  while (now() < end && checksWithoutChange < 5) {
    await wait(100);
    // The number of frames is included so that changes without text, such as a picture that
    // appears, count as well.
    const shown = `${renderer.frames.size} ${textsShown()}`;
    // The first check never matches the empty start value, so a calm screen takes six checks,
    // about 600 ms. Any change or open request starts the count again.
    checksWithoutChange = shown === before && !openRequests ? checksWithoutChange + 1 : 0;
    before = shown;
  }
}

function inspectScreen({ picture, flow }: Order): Report {
  // Animated changes may still be waiting for their timer. This lays them out now, so the picture
  // and the report show the latest state.
  renderer.update();
  const { views, frames, scrolled, keyboard } = renderer;
  if (picture) writeFileSync(picture, drawScreen({ views, frames, scrolled, keyboard, ...screen, sandbox, fonts }));
  if (flow) writeFileSync(flow, flowPage(views, frames, screen, fonts));
  const front = routes().getRouteName();
  const found = {
    front,
    texts: textsShown(),
    errors,
    modulesRun,
    ...faultsOf({ system, views, frames, ...screen }),
    sizes: sizesOf({ frames }),
  };
  // A new array, not an emptied one: the report still holds the old one.
  errors = [];
  return found;
}

interface Routes {
  navigate(destination: { name: string; params?: object }): void;
  resetToFeed(): void;
  getRouteName(): string | null;
}
/**
 * Looked up at each call, because this line runs before the bundle does.
 */
const routes = () => (globalThis as unknown as { openRoutes: Routes }).openRoutes;

/**
 * Carries out an order in a fixed sequence: wait for a text, open a screen, take the steps, then
 * report. Both waits at the start share one limit of 60 seconds, and after it the work goes on, so
 * the report shows what was there instead.
 */
async function carryOut(order: Order): Promise<Report> {
  const { awaits, open, steps = [] } = order;
  const end = now() + 60_000;
  while (awaits && now() < end && !textsShown().includes(awaits)) await wait(100);
  if (open) {
    // A phone that has just been started shows nothing yet.
    while (now() < end && !routes().getRouteName()) await wait(100);
    // Going back to the feed first gives each order the same starting point, whatever the one
    // before has opened.
    routes().resetToFeed();
    await wait(300);
    routes().navigate(open);
  }
  await waitForCalm();
  for (const step of steps) {
    // A step that fails is noted among the errors, and the next ones are still tried.
    await act(step).catch((error: Error) => errors.push(error.message));
    await waitForCalm();
  }
  return inspectScreen(order);
}

const source = readFileSync(bundle, 'utf8');
/**
 * Bound now because the phone's process, set below, has only env and nextTick. The listeners that
 * follow must be added before that for the same reason.
 */
const answer = process.send?.bind(process) as (given: Report) => void;
process.on('message', (order: Order) => void carryOut(order).then(answer));
// Ends this process once the one that started it is gone or has cut the connection.
process.on('disconnect', process.exit.bind(process, 0));

// Has to come before the phone's globals are set: performance is in both lists, and the other way
// round the phone's own would be deleted.
removeNodeGlobals();
for (const [name, value] of Object.entries(phoneGlobals)) {
  // Defined, not assigned, so that a global that Node provides through an accessor is replaced as
  // well. The bundle can still overwrite each one.
  Object.defineProperty(globalThis, name, { value, writable: true, configurable: true });
}
// Runs the bundle on this process's global object, where it finds the globals set above, but
// without access to the variables of this module.
vm.runInThisContext(source, { filename: 'bundle' });
// Possible only now, since it is the bundle that registers AppRegistry.
callable.AppRegistry().runApplication('zvlmobile', { rootTag: 11, initialProps: {}, fabric: true });
