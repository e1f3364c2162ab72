import { now } from './now';

interface Press {
  x: number;
  y: number;
  /** Tells the pressed things apart. */
  target: unknown;
}

/** A finger that is on its way cannot be held back any more when the picture changes. */
const REACTION = 300;

/** The second of two quick presses lands about where the first one did. */
const REACH = 40;

let lastPress: Press | undefined;
let change = { at: -Infinity, reach: 0, after: lastPress };

/**
 * Whoever puts something else under the person's finger says so: a screen, a modal, the next row of a list.
 * What other apps' windows take is not seen here; after those, every spot is within reach.
 */
export function pictureChanged(reach = REACH): void {
  change = { at: now(), reach, after: lastPress };
}

/** The same for what has stayed under the finger, but does something else from now on. */
export function purposeChanged(): void {
  if (lastPress) lastPress = { ...lastPress, target: undefined };
  pictureChanged();
}

/**
 * Whether a press was meant for what lay there before: it follows the press that brought a change, comes
 * right after that, and meets something else at the same spot. A quick person who presses anything else, or
 * the same thing once more, is not kept waiting.
 */
export function isLatePress(press: Press, isQuick = now() - change.at < REACTION): boolean {
  const { reach, after } = change;
  const isSecond = after !== undefined && after === lastPress && press.target !== after.target;
  const isNear = reach === Infinity || (isSecond && Math.hypot(press.x - after.x, press.y - after.y) < reach);
  const isLate = isQuick && isNear;
  if (!isLate) lastPress = press;
  return isLate;
}
