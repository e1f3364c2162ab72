import { now } from './now';

export interface Press {
  x: number;
  y: number;
  /** The timestamp of its event, in ms. */
  at: number;
  /** Whether the browser counts it as a press of its own, and not as the second one of a double click. */
  isFirst?: boolean;
  /** The pressed control. */
  target: unknown;
  /** Whether the target still lies where it was pressed. */
  isThere(): boolean;
}

/** Presses that follow each other faster, in ms, are one double press: nobody can stop a finger in less time. */
const QUICK = 300;

/** The second press of a double press lands within this distance of the first, in points. */
const REACH = 40;

let lastPress: Press = { x: 0, y: 0, at: -Infinity, target: undefined, isThere: () => true };
let heardAt = -Infinity;
let isCovered = false;
let held = { at: -Infinity, top: 0, bottom: 0 };

/** Call this on phones when something appears above the screen, or goes: the press guard cannot see that itself. */
export function pictureChanged(): void {
  isCovered = true;
}

/**
 * Call this when a control stays in its place, but does something else from now on. If that comes long after the last
 * press, the next one may be on its way already, so the last press counts as if it had just been made.
 */
export function purposeChanged(): void {
  const passed = now() - heardAt;
  const delay = passed < QUICK ? 0 : passed;
  lastPress = { ...lastPress, at: lastPress.at + delay, target: undefined };
  heardAt += delay;
  isCovered = true;
}

/** Drops presses for a moment: between two heights where something has moved by itself, or else everywhere. */
export function holdPresses(top = -Infinity, bottom = Infinity): void {
  held = { at: now(), top, bottom };
}

/**
 * Whether a press was meant for what was there before: it is the second of two quick presses at the same spot, and hits
 * something else. Quick presses on other controls, or on the same one again, go through.
 */
export function isLatePress(press: Press): boolean {
  const { x, y, at, target } = lastPress;
  const isHeld = now() - held.at < QUICK && press.y > held.top && press.y < held.bottom;
  const isSecond = !press.isFirst && press.at - at < QUICK && Math.hypot(press.x - x, press.y - y) < REACH;
  const isLate = isHeld || (isSecond && press.target !== target && (isCovered || !lastPress.isThere()));
  if (!isLate) {
    lastPress = press;
    heardAt = now();
    isCovered = false;
  }
  return isLate;
}
