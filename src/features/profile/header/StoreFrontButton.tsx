import { useEffect } from 'react';

import { Button } from '@/components/Button';
import { useTranslation } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { pictureChanged } from '@/platform/latePress';
import { useListingsOf } from '@/services/useListingsOf';

import type { ShownMember } from '../shownMember';

/** Leads to all that a member sells. It waits for the answer, since most sell nothing. */
export function StoreFrontButton({ user: { _id: userId, username } }: { user: ShownMember }) {
  const { t } = useTranslation('profile.store');
  const { data: listings, isLoading } = useListingsOf(userId);
  const isShown = !isLoading && listings?.length !== 0;
  useEffect(() => {
    // What lies below it moves down, away from any finger that is on its way there.
    if (isShown) pictureChanged(Infinity);
  }, [isShown]);
  if (!isShown) return null;

  const open = () => NavigationService.navigate({ name: 'StoreFront', params: { username, userId } });
  return <Button onPress={open} size="small" text={t('goToStore')} type="secondary" />;
}
