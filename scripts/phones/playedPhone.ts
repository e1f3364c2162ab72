// A phone in a process of its own: runs the phones' bundle, with the native side played, and does what it is told.
import { readFileSync, writeFileSync } from 'node:fs';
import vm from 'node:vm';

import { drawScreen } from './drawing/drawScreen';
import { flowPage } from './drawing/flowPage';
import { faultsOf, sizesOf } from './faults';
import { layouter } from './layout/layOut';
import { isPutAway, type View } from './layout/views';
import { animations } from './native/animations';
import { settableClock } from './native/clock';
import { expoModules, expoViewConfig } from './native/expoModules';
import { finger } from './native/finger';
import { gesturePlayer } from './native/gestures';
import { Emitter, playing, SharedObject } from './native/played';
import { Renderer } from './native/renderer';
import { carrier } from './native/requests';
import { socketModule } from './native/sockets';
import { storedKeys } from './native/storedKeys';
import { type NativeError, toolkitModules } from './native/toolkitModules';
import { takeAwayForeign } from './native/takeAwayForeign';
import type { Order, PhoneSettings, Report } from './startPhone';

/**
 * `startPhone` passes the settings as one JSON string, the first argument after the script. They
 * are read once and hold until the process ends.
 */
const settings: PhoneSettings = JSON.parse(process.argv[2] ?? '');
const { system, bundle, engine, sandbox, link, message, stored, storage, language, screen } = settings;
// Node's versions, kept because the phone's own replace them below.
const { performance: clock, setTimeout: later } = globalThis;
const now = () => clock.now();
const wait = (ms: number) => new Promise<void>((resolve) => later(resolve, ms));

/**
 * Filled by `report`, by `reportThrown` and by steps that fail. `look` hands the list over and
 * starts a new one, so an error between two orders appears in the next report.
 */
let errors: string[] = [];
/** Error messages contain the whole component stack. Its first lines say where the error was. */
const beginningOf = (message: string) => message.split('\n').filter(Boolean).slice(0, 5).join('\n      ');

/**
 * Keeps the first six function names of the stack, joined by ` < `. A fatal error `x` with the
 * stack `a`, `b` becomes `the app would crash: x (a < b)`.
 */
function report({ message, stack = [], isFatal }: NativeError): void {
  const places = stack.slice(0, 6).map(({ methodName }) => methodName);
  errors.push(`${isFatal ? 'the app would crash: ' : ''}${beginningOf(message)} (${places.join(' < ')})`);
}
const reportThrown = (what: string) => (error: unknown) =>
  void errors.push(`${what}: ${beginningOf(error instanceof Error ? String(error.stack) : String(error))}`);
// With these handlers Node does not end the process at an uncaught error. The phone goes on, and
// the error reaches the next report.
process.on('uncaughtException', reportThrown('the app would crash'));
process.on('unhandledRejection', reportThrown('unhandled promise rejection'));

/** The modules of the bundle that the native side calls. */
interface Callable {
  RCTDeviceEventEmitter(): { emit(event: string, given: unknown): void };
  AppRegistry(): { runApplication(name: string, parameters: object): void };
}
/**
 * Empty until the bundle registers its modules through `RN$registerCallableModule`. `tell` looks
 * up the emitter at each call, so it can be handed out here, but it throws if it is called before
 * that registration.
 */
const callable = {} as Callable;
const tell = (event: string, given: unknown) => callable.RCTDeviceEventEmitter().emit(event, given);

const renderer = new Renderer(layouter(engine, screen), later);
const motion = animations(renderer.change, later);
const fonts = new Map<string, string>();
let waiting = 0;
const send = carrier(sandbox);
/**
 * Counts the requests under way, which keeps `rest` from taking a quiet screen for a finished one.
 * The count also goes down after a failure; otherwise each later `rest` would last until its
 * limit.
 */
const carry: typeof send = (query) => {
  waiting += 1;
  return send(query).finally(() => (waiting -= 1));
};
const gestures = gesturePlayer(tell);
/**
 * Both names of the animated module lead to the same object, so the app gets the same state
 * whichever one it asks for.
 */
const others = {
  NativeDOMCxx: renderer.dom,
  NativeAnimatedModule: motion.module,
  NativeAnimatedTurboModule: motion.module,
  RNGestureHandlerModule: gestures.module,
  WebSocketModule: socketModule(sandbox, tell),
};
const moduleNamed = toolkitModules({ screen, bundle, link, carry, tell, report, others });

const hand = { follow: motion.follow, hold: gestures.press, tell, wait, now, setClock: settableClock() };
const act = finger({ renderer, ...screen, ...hand });

/**
 * The values are collected before any global is replaced. So `clearTimeout` here is still Node's
 * and fits the timers that `later` makes.
 */
const phone = {
  requestAnimationFrame: (draw: (time: number) => void) => later(() => draw(now()), 16),
  cancelAnimationFrame: clearTimeout,
  requestIdleCallback: (work: (deadline: object) => void) =>
    later(() => work({ timeRemaining: () => 10, didTimeout: false }), 5),
  cancelIdleCallback: clearTimeout,
  HermesInternal: { getRuntimeProperties: () => ({}), hasPromise: () => true, enablePromiseRejectionTracker() {} },
  RN$Bridgeless: true,
  RN$enableMicrotasksInReact: true,
  // `module` is a function that returns the module, not the module itself. That is why users of
  // `callable` call the entry first, as in `callable.AppRegistry()`.
  RN$registerCallableModule: (name: keyof Callable, module: never) => (callable[name] = module),
  __turboModuleProxy: moduleNamed,
  nativeModuleProxy: new Proxy({}, { get: (_, name) => moduleNamed(String(name)) ?? undefined }),
  nativeFabricUIManager: playing(renderer.manager, () => () => undefined),
  nativeRuntimeScheduler: {
    // Ignores the priority and queues the work as a timer. The timer is also the handle that
    // `unstable_cancelCallback` clears.
    unstable_scheduleCallback: (_: unknown, work: () => void) => later(work, 0),
    unstable_cancelCallback: clearTimeout,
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
  __workletsModuleProxy: playing({}, (name) => () => (/^(create|make|register|get)/.test(name) ? {} : undefined)),
  __reanimatedModuleProxy: playing({}, (name) => () => (name.includes('SettledUpdates') ? [] : {})),
  expo: {
    EventEmitter: Emitter,
    NativeModule: class extends Emitter {},
    SharedObject,
    SharedRef: SharedObject,
    modules: expoModules({ sandbox, language, fonts, carry, message, isLocked: storage === 'locked' }),
    getViewConfig: () => expoViewConfig,
  },
  performance: { now },
  // Node's own libraries, which play the native side, still need `nextTick`.
  process: { env: { NODE_ENV: 'production' }, nextTick: process.nextTick },
};

/** Counts the modules that run. The bundle defines each of them with `__d`, which is wrapped here. */
type Define = (run: (...given: unknown[]) => void, ...about: unknown[]) => void;
let modulesRun = 0;
let define: Define | undefined;
// An accessor, because the bundle assigns `__d` itself: the setter catches that function, and the
// getter gives back the wrapped one. It has to be in place before the bundle runs.
Object.defineProperty(globalThis, '__d', {
  get: () => define,
  set: (given: Define) => {
    define = (run, ...about) =>
      given(
        (...needed) => {
          // Counts when a module's function runs, not when it is defined, and before the call, so
          // a module that throws is counted too.
          modulesRun += 1;
          run(...needed);
        },
        ...about,
      );
  },
});

/**
 * A view that is put away hides all text below it. Parts of one text are joined directly, other
 * children by line breaks: `Quantity: ` and `1` within a text view give `Quantity: 1`.
 */
const textOf = ({ viewName, props, children }: View): string => {
  if (isPutAway(props)) return '';
  return viewName === 'RCTRawText'
    ? (props.text ?? '')
    : children.map(textOf).join(viewName.endsWith('Text') ? '' : '\n');
};
const textsShown = () => renderer.views.map(textOf).join('\n').replace(/\n+/g, '\n').trim();

/** Waits until nothing has changed for half a second. Some screens never rest, so it gives up after `most` ms. */
async function rest(most = 10_000): Promise<void> {
  const end = now() + most;
  let [before, calm] = ['', 0];
  // The first round never matches the empty `before`, so it only sets the starting point. Five
  // equal rounds must follow: six waits of 100 ms, or about 600 ms at the least.
  while (now() < end && calm < 5) {
    await wait(100);
    // The number of frames reveals changes without text, such as a picture that is added. Movement
    // that alters neither number nor text counts as calm.
    const shown = `${renderer.frames.size} ${textsShown()}`;
    calm = shown === before && !waiting ? calm + 1 : 0;
    before = shown;
  }
}

function look({ picture, flow }: Order): Report {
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
  // A new array, because `found` still holds the old one; emptying that would also empty the
  // report.
  errors = [];
  return found;
}

interface Routes {
  navigate(destination: { name: string; params?: object }): void;
  resetToFeed(): void;
  getRouteName(): string | null;
}
const routes = () => (globalThis as unknown as { openRoutes: Routes }).openRoutes;

/**
 * Both waits below share one limit of 60 s and go on silently when it passes. With up to 10 s for
 * each `rest`, an order must still end within the 120 s that `startPhone` allows: 60 s, the first
 * rest and four restless steps already take about 110 s.
 */
async function obey(order: Order): Promise<Report> {
  const { awaits, open, steps = [] } = order;
  const end = now() + 60_000;
  while (awaits && now() < end && !textsShown().includes(awaits)) await wait(100);
  if (open) {
    // A phone that has just been started shows nothing yet.
    while (now() < end && !routes().getRouteName()) await wait(100);
    // Goes back to the feed first, so that a visit does not depend on the screen that the previous
    // order left open.
    routes().resetToFeed();
    await wait(300);
    routes().navigate(open);
  }
  await rest();
  for (const step of steps) {
    // A step that fails becomes an error in the report. The steps after it are still tried.
    await act(step).catch((error: Error) => errors.push(error.message));
    await rest();
  }
  return look(order);
}

const source = readFileSync(bundle, 'utf8');
/**
 * Bound now, since `process` is replaced below by an object with only `env` and `nextTick`.
 */
const answer = process.send?.bind(process) as (given: Report) => void;
// Orders are not queued. Two at once would mix their steps and share `errors`, so the sender has
// to wait for each answer.
process.on('message', (order: Order) => void obey(order).then(answer));
process.on('disconnect', process.exit.bind(process, 0));

takeAwayForeign();
for (const [name, value] of Object.entries(phone)) {
  // Defining the property replaces even an accessor of Node's, which a plain assignment would call
  // instead. It stays writable, so the bundle may set its own value.
  Object.defineProperty(globalThis, name, { value, writable: true, configurable: true });
}
// Runs in this same global scope, so the bundle sees the globals set above but none of this
// module's constants. `AppRegistry` must be registered by the time this returns, because the next
// line calls it.
vm.runInThisContext(source, { filename: 'bundle' });
callable.AppRegistry().runApplication('zvlmobile', { rootTag: 11, initialProps: {}, fabric: true });
