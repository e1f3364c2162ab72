import { createIntersection } from './createIntersection';
import type { Intersection, Rectangle } from './intersection.types';

/** Where tests have put the views, by scope. */
const rectangles = new Map<string, Rectangle>();

export const intersection: Intersection = createIntersection(async (view, scope) => {
  if ('getBoundingClientRect' in view) return (view as unknown as HTMLElement).getBoundingClientRect();
  return rectangles.get(scope) ?? { top: 0, left: 0, width: 0, height: 0 };
});

/** For tests, where nothing is laid out: moves all views of a scope to this rectangle, as scrolling would. */
export function placeViews(scope: string, rectangle: Rectangle): void {
  rectangles.set(scope, rectangle);
  intersection.recheck(scope);
}
