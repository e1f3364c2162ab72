/*
 * Gives `createIntersection` its way to measure: the callback of `measureInWindow` becomes a
 * promise.
 */
import { createIntersection } from './createIntersection';
import type { Intersection } from './intersection.types';

export const intersection: Intersection = createIntersection(
  (view) =>
    new Promise((resolve) => {
      // The callback gets the horizontal position first.
      view.measureInWindow((left, top, width, height) => resolve({ top, left, width, height }));
    }),
);
