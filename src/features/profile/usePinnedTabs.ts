import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Keeps the tabs of a page in sight: once they have reached the top, the page draws them above its list as well. */
export function usePinnedTabs<Row>() {
  const list = useRef<FlashListRef<Row>>(null);
  /** Of all that stands above the tabs. */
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
    /** Another list begins right below them. */
    backToTabs: () => {
      if (isPinned) list.current?.scrollToOffset({ offset: height.current, animated: false });
    },
  };
}
