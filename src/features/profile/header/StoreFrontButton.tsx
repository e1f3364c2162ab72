import { useEffect, useRef } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { Button } from '@/components/Button';
import { useTranslation } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { holdPresses } from '@/platform/latePress';
import { useListingsOf } from '@/services/useListingsOf';

import type { ShownMember } from '../shownMember';

/** The space of the tab bar, at the bottom of the window. The bar does not move, so presses there still count. */
const TAB_BAR = 100;

/** Opens a member's store. Hidden until their listings are known, since most members sell nothing. */
export function StoreFrontButton({ user: { _id: userId, username } }: { user: ShownMember }) {
  const { t } = useTranslation('profile.store');
  const { data: listings, isLoading } = useListingsOf(userId);
  // Also shown if the listings could not be loaded.
  const isShown = !isLoading && listings?.length !== 0;
  const { height } = useWindowDimensions();
  const buttonRef = useRef<View>(null);
  useEffect(() => {
    // The button pushes everything below it down, so presses there are ignored for a moment.
    if (isShown) buttonRef.current?.measureInWindow((_x, top) => holdPresses(top, height - TAB_BAR));
  }, [isShown, height]);
  if (!isShown) return null;

  const open = () => NavigationService.navigate({ name: 'StoreFront', params: { username, userId } });
  return (
    <View ref={buttonRef}>
      <Button onPress={open} size="small" text={t('goToStore')} type="secondary" />
    </View>
  );
}
