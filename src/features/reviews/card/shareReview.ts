import { sharingMeta } from '@/components/sharing/sharingMeta';
import { share } from '@/platform/share';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';

import { cardEventData, type CardContext } from '../public/cardContext';
import type { CardReview } from './cardReview';

/** Opens the phone's share sheet with a link to the post. Analytics counts this even if nothing is shared in the end. */
export async function shareReview(review: CardReview, cardContext: CardContext): Promise<void> {
  const { _id: id, type } = review;
  const { content, options } = await sharingMeta.review(review);
  share(content, options).catch(() => {});
  if (!cardContext.screen) return;
  const isPost = type === 'general';
  void sendEvent({
    event: isPost ? EVENT_NAMES.generalPost.shareGeneralPost : EVENT_NAMES.review.shareReview,
    data: { screen_name: cardContext.screen, [isPost ? 'post_id' : 'review_id']: id, ...cardEventData(cardContext) },
  });
  trackMoE(MARKETING_EVENT_NAMES.moEngage.share.review, { id, type });
}
