/*
 * Offers the way to a member's store, based on their listings. The button sits in a `MovingPart`
 * that is told when its visibility changes.
 */
import { Button } from '@/components/Button';
import { MovingPart } from '@/components/MovingPart';
import { useTranslation } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { useListingsOf } from '@/services/useListingsOf';

import type { ShownMember } from '../shownMember';

/** Opens a member's store. Disappears once it is known that they sell nothing. */
export function StoreFrontButton({ user: { _id: userId, username } }: { user: ShownMember }) {
  const { t } = useTranslation('profile.store');
  const { data: listings } = useListingsOf(userId);
  // Undefined listings give `undefined !== 0`, so the button shows while they are unknown; an
  // empty array gives `0 !== 0` and hides it.
  const isShown = listings?.length !== 0;

  const open = () => NavigationService.navigate({ name: 'StoreFront', params: { username, userId } });
  return (
    <MovingPart cause={isShown}>
      {isShown && <Button onPress={open} size="small" text={t('goToStore')} type="secondary" />}
    </MovingPart>
  );
}
