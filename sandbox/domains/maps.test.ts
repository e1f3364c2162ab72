/*
 * Checks that maps of nearby places show the same streets, by comparing the end points of the
 * lines in two pictures, and that `project` maps known positions into a square world with sides of
 * 1.
 */
import { project } from '../media/drawMap';
import { createSandbox } from '../sandbox';

/** The streets of a picture, by the points at their ends. */
const streetsIn = (picture: string): number[][] =>
  [...picture.matchAll(/<path d="M([\d. -]+)L([\d. -]+)" stroke-width/g)].map(([, from, to]) =>
    `${from} ${to}`.split(' ').map(Number),
  );

test('the streets on maps of neighbouring places fit together', async () => {
  const { fetch } = createSandbox();
  const draw = async (longitude: number) => {
    const answer = await fetch(
      new Request(`http://sandbox.test/media/map?lat=1.3&lng=${longitude}&zoom=16&width=400&height=300`),
    );
    expect(answer.headers.get('Content-Type')).toBe('image/svg+xml');
    return streetsIn(await answer.text());
  };
  const step = 100;
  // At zoom 16 the world is 256 × 2^16 = 16,777,216 pixels wide, so 100 pixels are about 0.00215
  // degrees. The second map lies that far to the east, which moves its streets 100 pixels to the
  // left.
  const [here = [], there = []] = await Promise.all([draw(103.8), draw(103.8 + (step * 360) / (256 * 2 ** 16))]);
  // The pictures are 400 wide, so they share the part of the first from x = 100 to 400. A street
  // counts if it reaches into that part.
  const isOnBoth = ([x = 0, , otherX = 0]: number[]) => Math.max(x, otherX) > step && Math.min(x, otherX) < 400;
  const shared = here.filter(isOnBoth);
  expect(shared.length).toBeGreaterThan(5);
  for (const [x = 0, y = 0, otherX = 0, otherY = 0] of shared) {
    const moved = [x - step, y, otherX - step, otherY];
    const isThere = there.some((street) => street.every((value, index) => Math.abs(value - (moved[index] ?? 0)) < 0.2));
    // Comparing pairs puts the coordinates of a missing street into the failure message.
    expect([moved, isThere]).toEqual([moved, true]);
  }
});

test.each([
  [0, 0, [0.5, 0.5]],
  [0, -180, [0, 0.5]],
  [85.0511, 180, [1, 0]],
])('%d° north and %d° east are projected to %j', (latitude, longitude, [x = 0, y = 0]) => {
  const point = project(latitude, longitude);
  expect(point[0]).toBeCloseTo(x, 3);
  expect(point[1]).toBeCloseTo(y, 3);
});
