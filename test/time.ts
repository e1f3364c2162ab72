// Keeps timeouts in tests independent of the machine's load. Time passes as usual while the event loop is free, and ten
// times slower while it is blocked, so an answer has the same chance to arrive within 200 ms everywhere.
const { setTimeout: startTimer, clearTimeout: stopTimer, setInterval: startInterval, Date: ClockDate } = globalThis;
/** Not the preset's `performance.now`: that is a mock, which remembers every call. */
const clock = ClockDate.now;

/** In milliseconds. If a turn of the event loop takes longer, only a tenth of the rest counts. */
const TURN = 10;

let passed = clock();
let turnedAt = passed;

function now(): number {
  const since = clock() - turnedAt;
  return passed + Math.min(since, TURN) + Math.max(0, since - TURN) / 10;
}

const turns = startInterval(() => {
  passed = now();
  turnedAt = clock();
}, TURN / 2).unref();

/** Called after the last test of a file: the running timer would keep the memory of the file. */
export const endTime = (): void => stopTimer(turns);

const today = () => Math.floor(now());

Object.defineProperty(performance, 'now', { configurable: true, writable: true, value: now });
ClockDate.now = today;
globalThis.Date = new Proxy(ClockDate, {
  construct: (date, given: [], made) => Reflect.construct(date, given.length ? given : [today()], made) as Date,
});

type Timer = ReturnType<typeof startTimer>;
type Act = (...given: unknown[]) => void;

/** The timer that has replaced another one, which had fired too early or is repeated. */
const successors = new WeakMap<Timer, Timer>();

/** Timers are `unref()`ed: those that a test leaves behind must not keep the process running. */
const timerThat =
  (isRepeated: boolean) =>
  (act: Act, time?: number, ...given: unknown[]): Timer => {
    const wait = Number(time) || 0;
    let due = now() + wait;
    const ring = () => {
      // Timers count whole milliseconds.
      const isDue = due - now() < 1;
      if (isDue) due = now() + wait;
      if (!isDue || isRepeated) successors.set(timer, startTimer(ring, due - now()).unref());
      if (isDue) act(...given);
    };
    const timer = startTimer(ring, wait).unref();
    return timer;
  };

const stop = (timer?: Timer): void => {
  if (timer) stopTimer(successors.get(timer));
  stopTimer(timer);
};

globalThis.setTimeout = Object.assign(timerThat(false), startTimer) as typeof setTimeout;
globalThis.setInterval = timerThat(true) as typeof setInterval;
globalThis.clearTimeout = stop as typeof clearTimeout;
globalThis.clearInterval = stop as typeof clearInterval;
