/*
 * Handles a tap on a review photo within a card: it finds the reviewed item, reports the tap twice
 * and pushes the item's page. Posts, listings and reviews whose item is missing stop at the
 * lookup, so they leave no trace in analytics. The card context supplies the screen name for the
 * events and for previousScreen.
 */
import type { AppNavigation } from '@/navigation/routes';
import type { ImageRecord } from '@/state/records/image';
import type { ReviewEntry } from '@/state/reviews/all';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { entities } from '@/tracking/vocabulary';

import { cardEventData, type CardContext } from '../public/cardContext';

/** What a tap on a photo opens: the reviewed dish or product, when there is one. */
export function getReviewedItem({ type, dish, product }: ReviewEntry) {
  if (type === 'product') return product && { product };
  return type === 'dish' && dish ? { dish } : undefined;
}

interface Tap {
  review: ReviewEntry;
  photo: ImageRecord;
  /** The photo's index among the photos and videos of the review. */
  mediaIndex: number;
  cardContext: CardContext;
  navigation: AppNavigation;
}

export function openReviewedItem({ review, photo, mediaIndex, cardContext, navigation }: Tap): void {
  const reviewed = getReviewedItem(review);
  if (!reviewed) return;
  // Taken from the review and not from the lookup result, so the media event carries both ids when
  // a record has both a product and a dish.
  const { _id, product, dish } = review;
  const { screen } = cardContext;
  void sendEvent({
    event: EVENT_NAMES.review.singleTapReviewPhoto,
    data: { screen_name: screen, review_id: _id, ...cardEventData(cardContext) },
  });
  void sendEvent({
    event: EVENT_NAMES.media.tapMedia,
    data: {
      screen_name: screen,
      entity_id: _id,
      entity_type: entities.review,
      image_id: photo._id,
      media_index: mediaIndex,
      ...(product && { product_id: product._id }),
      ...(dish && { dish_id: dish._id }),
      ...cardEventData(cardContext),
    },
  });
  // Exactly one of the two keys is present, which also lets TypeScript narrow the params for each
  // route.
  if ('product' in reviewed) navigation.push('Product', { ...reviewed, previousScreen: screen });
  else navigation.push('Dish', { ...reviewed, previousScreen: screen });
}
