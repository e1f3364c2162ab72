/*
 * Keeps refs to the scroll view, its content and the registered parts, and measures them only when
 * asked to scroll, so the layout may change in between.
 */
import { useRef } from 'react';
import type { ScrollView, View } from 'react-native';

import type { SalesPostFormValues } from '../form/listingRules';

type Part = keyof SalesPostFormValues | 'suggestions';

const topOf = (view: View | null | undefined): Promise<number> =>
  new Promise((resolve) => view?.measureInWindow((_x, y) => resolve(y)));

/** Scrolls to parts of the form. Each part registers its view with `setPart`. */
export function useScrollToPart() {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const parts = useRef<Partial<Record<Part, View | null>>>({});
  return {
    scroll,
    content,
    setPart(part: Part, view: View | null) {
      parts.current[part] = view;
    },
    /** Scrolls to the uppermost of these parts. */
    async scrollToFirst(names: readonly Part[]) {
      const tops = await Promise.all(names.map((name) => topOf(parts.current[name])));
      // Both tops are measured in the window, so their difference does not depend on how far the
      // form has scrolled: a part at 300 with the content at -200 gives 300 - -200 = 500.
      const start = await topOf(content.current);
      scroll.current?.scrollTo({ y: Math.min(...tops) - start, animated: false });
    },
    scrollToPhotos: () => scroll.current?.scrollTo({ y: 0 }),
  };
}
