import { now } from './now';

export interface Press {
  x: number;
  y: number;
  /** The timestamp of the event, in ms. */
  at: number;
  /** Whether the browser counts it as a press of its own, and not as the second one of a double click. */
  isFirstClick?: boolean;
  /** The pressed control. */
  target: unknown;
  /** Whether the target still lies where it was pressed. */
  isTargetInPlace(): boolean;
}

/** Presses that follow each other faster are one double press: nobody can stop a finger in less time. */
const DOUBLE_PRESS_MS = 300;

/** The second press of a double press lands within this distance of the first, in points. */
const DOUBLE_PRESS_DISTANCE = 40;

let lastPress: Press = { x: 0, y: 0, at: -Infinity, target: undefined, isTargetInPlace: () => true };
/** The time of the last press by `now`, since the timestamps of events may come from another clock. */
let lastPressAt = -Infinity;
/** Whether the screen has changed since the last press in a way that the press guard cannot see. */
let hasScreenChanged = false;
/** Where on the screen presses were blocked last, and when. */
let blocked = { at: -Infinity, top: 0, bottom: 0 };

/** Call this on phones when something appears above the screen or goes away, which the press guard cannot see. */
export function pictureChanged(): void {
  hasScreenChanged = true;
}

/**
 * Call this when a control stays in its place, but does something else from now on. Somebody may be about to press it
 * for its former purpose. So even if the last press was long ago, it counts as if it had just been made.
 */
export function purposeChanged(): void {
  const elapsed = now() - lastPressAt;
  const delay = elapsed < DOUBLE_PRESS_MS ? 0 : elapsed;
  lastPress = { ...lastPress, at: lastPress.at + delay, target: undefined };
  lastPressAt += delay;
  hasScreenChanged = true;
}

/** Drops all presses for a moment, or only those between two heights, where something has moved by itself. */
export function holdPresses(top = -Infinity, bottom = Infinity): void {
  blocked = { at: now(), top, bottom };
}

/**
 * Whether a press was meant for what was there before: it is the second of two quick presses at the same spot, and hits
 * something else. Quick presses on other controls, or on the same one again, go through.
 */
export function isLatePress(press: Press): boolean {
  const isBlocked = now() - blocked.at < DOUBLE_PRESS_MS && press.y > blocked.top && press.y < blocked.bottom;
  const isQuick = !press.isFirstClick && press.at - lastPress.at < DOUBLE_PRESS_MS;
  const isSecondOfTwo = isQuick && Math.hypot(press.x - lastPress.x, press.y - lastPress.y) < DOUBLE_PRESS_DISTANCE;
  const hitsSomethingElse = () =>
    press.target !== lastPress.target && (hasScreenChanged || !lastPress.isTargetInPlace());
  const isLate = isBlocked || (isSecondOfTwo && hitsSomethingElse());
  if (!isLate) {
    lastPress = press;
    lastPressAt = now();
    hasScreenChanged = false;
  }
  return isLate;
}
