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
const MAX_SCALE = 4;

export const isPair = (fingers: ArrayLike<Finger>): boolean => fingers.length === 2;
export const pairOf = ([first, second]: ArrayLike<Finger> & Iterable<Finger>): TwoFingers => [first!, second!];

const midpoint = ([a, b]: TwoFingers): Point => ({ x: (a.pageX + b.pageX) / 2, y: (a.pageY + b.pageY) / 2 });
const distance = ([a, b]: TwoFingers): number => Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY) || 1;

/**
 * How far a picture has to move and grow to stay under two fingers. `centre` is the picture's centre before the fingers
 * move.
 */
export function pinchTransform(from: TwoFingers, to: TwoFingers, centre: Point): Point & { scale: number } {
  const scale = Math.min(Math.max(distance(to) / distance(from), 1), MAX_SCALE);
  const [start, end] = [midpoint(from), midpoint(to)];
  const shift = (axis: 'x' | 'y') => {
    const movement = end[axis] - start[axis];
    // The picture grows from its centre, which moves the spot between the fingers away from them.
    const correction = (start[axis] - centre[axis]) * (1 - scale);
    return movement + correction;
  };
  return { x: shift('x'), y: shift('y'), scale };
}
