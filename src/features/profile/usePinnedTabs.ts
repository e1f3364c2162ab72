import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Pins the tabs of a page: once they are scrolled to the top, the page also draws them above its list. */
export function usePinnedTabs<Row>() {
  const list = useRef<FlashListRef<Row>>(null);
  /** The height of everything above the tabs. */
  const headHeight = useRef(0);
  const [isPinned, setIsPinned] = useState(false);

  return {
    list,
    isPinned,
    measureHead: ({ nativeEvent }: LayoutChangeEvent) => {
      headHeight.current = nativeEvent.layout.height;
    },
    followScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setIsPinned(headHeight.current > 0 && nativeEvent.contentOffset.y > headHeight.current),
    /** Scrolls to the start of another list, right below the pinned tabs. */
    backToTabs: () => {
      if (isPinned) list.current?.scrollToOffset({ offset: headHeight.current, animated: false });
    },
  };
}
