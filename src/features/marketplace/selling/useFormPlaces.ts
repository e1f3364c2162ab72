import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

import type { SalesPostFormValues } from '../form/listingRules';

type Part = keyof SalesPostFormValues;

/** Where the parts of the form stand, so that it can be scrolled to one of them. */
export function useFormPlaces() {
  const scroll = useRef<ScrollView>(null);
  const tops = useRef<Partial<Record<Part, number>>>({});
  return {
    scroll,
    note(part: Part, { nativeEvent }: LayoutChangeEvent) {
      tops.current[part] = nativeEvent.layout.y;
    },
    /** Leaves so much room above the first of the parts. */
    show(parts: readonly Part[], above = 0) {
      const top = Math.min(...parts.map((part) => tops.current[part] ?? 0));
      scroll.current?.scrollTo({ y: top - above, animated: false });
    },
    showPhotos: () => scroll.current?.scrollTo({ y: 0 }),
  };
}
