import { useEffect, useRef } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { Button } from '@/components/Button';
import { useTranslation } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { holdPresses } from '@/platform/latePress';
import { useListingsOf } from '@/services/useListingsOf';

import type { ShownMember } from '../shownMember';

/** The height above the lower edge in which nothing moves. */
const TAB_BAR = 100;

/** Opens a member's store. Hidden until their listings are known, since most members sell nothing. */
export function StoreFrontButton({ user: { _id: userId, username } }: { user: ShownMember }) {
  const { t } = useTranslation('profile.store');
  const { data: listings, isLoading } = useListingsOf(userId);
  const isShown = !isLoading && listings?.length !== 0;
  const { height } = useWindowDimensions();
  const place = useRef<View>(null);
  useEffect(() => {
    // The button pushes everything below it down, so presses there are ignored for a moment.
    if (isShown) place.current?.measureInWindow((_x, top) => holdPresses(top, height - TAB_BAR));
  }, [isShown, height]);
  if (!isShown) return null;

  const open = () => NavigationService.navigate({ name: 'StoreFront', params: { username, userId } });
  return (
    <View ref={place}>
      <Button onPress={open} size="small" text={t('goToStore')} type="secondary" />
    </View>
  );
}
