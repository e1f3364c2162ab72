/*
 * Turns the scroll position of a horizontal list into page numbers, and calls `onPage` once for
 * each change of page.
 */
import { useRef } from 'react';
import { ScrollView } from 'react-native';

import type { PagerProps } from './pager.types';

/** Pages side by side, turned with a finger; it starts at the first. */
export function Pager({ width, children, label, onPage }: PagerProps) {
  // A ref, since a new page needs no new render here.
  const shownPage = useRef(0);
  return (
    <ScrollView
      accessibilityLabel={label}
      decelerationRate="fast"
      horizontal
      onScroll={({ nativeEvent }) => {
        // At a width of 400, an offset of 190 rounds to page 0 and one of 210 to page 1.
        const page = Math.round(nativeEvent.contentOffset.x / width);
        // Scroll events arrive many times during one turn, and a bounce can go beyond either end.
        if (page === shownPage.current || page < 0 || page >= children.length) return;
        shownPage.current = page;
        onPage(page);
      }}
      pagingEnabled
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
    >
      {children}
    </ScrollView>
  );
}
