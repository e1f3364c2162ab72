import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Pins the tabs of a page: once they are scrolled to the top, the page also draws them above its list. */
export function usePinnedTabs<Row>() {
  const list = useRef<FlashListRef<Row>>(null);
  /** The height of everything above the tabs. */
  const height = useRef(0);
  const [isPinned, setIsPinned] = useState(false);

  return {
    list,
    isPinned,
    measureHead: ({ nativeEvent }: LayoutChangeEvent) => {
      height.current = nativeEvent.layout.height;
    },
    follow: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setIsPinned(height.current > 0 && nativeEvent.contentOffset.y > height.current),
    /** Scrolls to the start of another list, right below the pinned tabs. */
    backToTabs: () => {
      if (isPinned) list.current?.scrollToOffset({ offset: height.current, animated: false });
    },
  };
}
