/*
 * Puts a share menu on a post and reports when it is tapped. Reposting is dispatched to the store,
 * while sharing outside the app is a direct call that needs the whole card context.
 */
import { BottomSheet } from '@/components/BottomSheet';
import { i18n } from '@/i18n/i18n';
import { useAppDispatch } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { entityType } from '@/tracking/entityType';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { useCardContext } from '../public/cardContext';
import type { CardReview } from './cardReview';
import { repost } from './repost';
import { shareReview } from './shareReview';

/** The menu that shares a post: as a repost, unless it is one itself, or outside the app. */
export function ShareBottomSheet({ review }: { review: CardReview }) {
  const dispatch = useAppDispatch();
  const cardContext = useCardContext();
  const { screen } = cardContext;
  // Built once, so that the tap on the menu and the repost chosen from it are described by the
  // same values.
  const data = { entity_type: entityType(review), entity_id: review._id, screen_name: screen };

  const actions = () => {
    const repostAction = {
      copy: i18n.t('shareBottomSheet.repost'),
      onPress: () => dispatch(repost(review, screen, data)),
    };
    const shareAction = {
      copy: i18n.t('shareBottomSheet.share'),
      onPress: () => void shareReview(review, cardContext),
    };
    // A filled `review.review` means that this post is a repost. It then offers sharing alone, so
    // reposts are not nested in one another.
    return review.review ? [shareAction] : [repostAction, shareAction];
  };
  return (
    <BottomSheet
      buttonDataList={actions}
      iconName="share"
      recordId={review._id}
      sendEventFunction={() => void sendEvent({ event: EVENT_NAMES.review.tapShareOptions, data })}
    />
  );
}
