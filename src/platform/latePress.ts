import { now } from './now';

export interface Press {
  x: number;
  y: number;
  /** When it began, in ms, by the clock of presses. */
  at: number;
  /** Browsers count the presses that belong together. */
  isFirst?: boolean;
  /** Tells the pressed things apart. */
  target: unknown;
  /** Whether the target still lies where it was pressed. */
  isThere(): boolean;
}

/** Presses that follow each other faster, in ms, are one double press. So long no finger can be held back, either. */
const QUICK = 300;

/** The second of two quick presses lands about where the first one did. */
const REACH = 40;

let lastPress: Press = { x: 0, y: 0, at: -Infinity, target: undefined, isThere: () => true };
let heardAt = -Infinity;
let isCovered = false;
let held = { at: -Infinity, top: 0, bottom: 0 };

/** Phones cannot see that something lies over the pressed thing now, or no longer does, so whoever brings it says so. */
export function pictureChanged(): void {
  isCovered = true;
}

/**
 * What has stayed under the finger does something else from now on. Where that comes long after the press, the next one
 * may be on its way already: it counts as if the first had just been.
 */
export function purposeChanged(): void {
  const passed = now() - heardAt;
  const delay = passed < QUICK ? 0 : passed;
  lastPress = { ...lastPress, at: lastPress.at + delay, target: undefined };
  heardAt += delay;
  isCovered = true;
}

/** Takes the presses of the next moment, between two heights where something has moved by itself, else everywhere. */
export function holdPresses(top = -Infinity, bottom = Infinity): void {
  held = { at: now(), top, bottom };
}

/**
 * Whether a press was meant for what lay there before: it is the second of two quick ones, and meets something else at
 * the same spot. A quick person who presses anything else, or the same thing once more, is not kept waiting.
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
