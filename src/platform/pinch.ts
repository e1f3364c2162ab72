interface Point {
  x: number;
  y: number;
}

/** A finger on the page, as phones and browsers report it. */
export interface Finger {
  pageX: number;
  pageY: number;
}

type TwoFingers = readonly [Finger, Finger];

/** The largest scale that two fingers can give a picture. */
const LARGEST = 4;

export const isPair = (fingers: ArrayLike<Finger>): boolean => fingers.length === 2;
export const pairOf = ([first, second]: ArrayLike<Finger> & Iterable<Finger>): TwoFingers => [first!, second!];

const middle = ([a, b]: TwoFingers): Point => ({ x: (a.pageX + b.pageX) / 2, y: (a.pageY + b.pageY) / 2 });
const spread = ([a, b]: TwoFingers): number => Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY) || 1;

/** Where a picture goes to stay under two fingers. `centre` is where its centre was when they took hold of it. */
export function pinched(from: TwoFingers, to: TwoFingers, centre: Point): Point & { scale: number } {
  const scale = Math.min(Math.max(spread(to) / spread(from), 1), LARGEST);
  const [start, now] = [middle(from), middle(to)];
  const follow = (axis: 'x' | 'y') => now[axis] - start[axis] + (start[axis] - centre[axis]) * (1 - scale);
  return { x: follow('x'), y: follow('y'), scale };
}
