// Time for tests: it goes by the clock as long as the machine keeps up, and hardly moves while that is busy with
// something else. So whoever waits 200 ms for an answer gives it the same chance everywhere.
const { setTimeout: startTimer, clearTimeout: stopTimer, setInterval: startInterval, Date: ClockDate } = globalThis;
const clock = performance.now.bind(performance);
const clockDate = ClockDate.now;

/** In milliseconds. What comes later than this after the last turn of the machine counts a tenth. */
const TURN = 10;

let passed = clock();
let turnedAt = passed;

function now(): number {
  const since = clock() - turnedAt;
  return passed + Math.min(since, TURN) + Math.max(0, since - TURN) / 10;
}

startInterval(() => {
  passed = now();
  turnedAt = clock();
}, TURN / 2).unref();

const today = () => Math.floor(clockDate() - clock() + now());

Object.defineProperty(performance, 'now', { configurable: true, writable: true, value: now });
ClockDate.now = today;
globalThis.Date = new Proxy(ClockDate, {
  construct: (date, given: [], made) => Reflect.construct(date, given.length ? given : [today()], made) as Date,
});

type Timer = ReturnType<typeof startTimer>;
type Act = (...given: unknown[]) => void;

/** What goes on for a timer whose time had not come yet, or comes again. */
const followers = new WeakMap<Timer, Timer>();

/** What a test leaves ticking must not hold up the run: a library's time limit, a navigation that waits for its navigator. */
const timerThat =
  (isRepeated: boolean) =>
  (act: Act, time?: number, ...given: unknown[]): Timer => {
    const wait = Number(time) || 0;
    let due = now() + wait;
    const ring = () => {
      // Timers count whole milliseconds.
      const isDue = due - now() < 1;
      if (isDue) due = now() + wait;
      if (!isDue || isRepeated) followers.set(timer, startTimer(ring, due - now()).unref());
      if (isDue) act(...given);
    };
    const timer = startTimer(ring, wait).unref();
    return timer;
  };

const stop = (timer?: Timer): void => {
  if (timer) stopTimer(followers.get(timer));
  stopTimer(timer);
};

globalThis.setTimeout = Object.assign(timerThat(false), startTimer) as typeof setTimeout;
globalThis.setInterval = timerThat(true) as typeof setInterval;
globalThis.clearTimeout = stop as typeof clearTimeout;
globalThis.clearInterval = stop as typeof clearInterval;
