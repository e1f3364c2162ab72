import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

const pendingTexts = new Set<string>();

/** Announces a text. If several fields say the same at the same time, such as "Required", it is announced once. */
function announce(text: string): void {
  if (pendingTexts.size === 0)
    queueMicrotask(() => {
      AccessibilityInfo.announceForAccessibilityWithOptions([...pendingTexts].join('\n'), { queue: true });
      pendingTexts.clear();
    });
  pendingTexts.add(text);
}

/**
 * Announces a text to screen readers when it appears or changes. Only iPhones need this: Android and browsers announce
 * live regions by themselves.
 */
export function useAnnouncement(text?: string | null): void {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (text && Platform.OS === 'ios' && navigation?.isFocused() !== false) announce(text);
  }, [navigation, text]);
}
