import { createIntersection } from './createIntersection';
import type { Intersection, Rectangle } from './intersection.types';

const places = new Map<string, Rectangle>();

export const intersection: Intersection = createIntersection(async (view, scope) => {
  if ('getBoundingClientRect' in view) return (view as unknown as HTMLElement).getBoundingClientRect();
  return places.get(scope) ?? { top: 0, left: 0, width: 0, height: 0 };
});

/** For tests, where nothing is laid out: puts all views of a scope in this place, as scrolling would. */
export function placeViews(scope: string, place: Rectangle): void {
  places.set(scope, place);
  intersection.recheck(scope);
}
