/*
 * Opens the page of the reviewed dish or product after a tap on a photo. The lookup comes first
 * and also acts as the gate: without a result there is neither an event nor a navigation.
 * Otherwise two events go out, one for the tap and one for the medium, and then the page is
 * pushed.
 */
import type { AppNavigation } from '@/navigation/routes';
import type { ImageRecord } from '@/state/records/image';
import type { ReviewEntry } from '@/state/reviews/all';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { entities } from '@/tracking/vocabulary';

import { placeData, type CardPlace } from '../public/cardPlace';

/** What a tap on a photo opens: the reviewed dish or product, when there is one. */
export function reviewedOf({ type, dish, product }: ReviewEntry) {
  // The type alone picks the field: a product review without its product gives undefined, even if
  // a dish is present.
  if (type === 'product') return product && { product };
  return type === 'dish' && dish ? { dish } : undefined;
}

interface Tap {
  review: ReviewEntry;
  photo: ImageRecord;
  /** The photo's place among the media. */
  mediaIndex: number;
  place: CardPlace;
  navigation: AppNavigation;
}

export function openReviewed({ review, photo, mediaIndex, place, navigation }: Tap): void {
  const reviewed = reviewedOf(review);
  if (!reviewed) return;
  const { _id, product, dish } = review;
  const { screen } = place;
  void sendEvent({
    event: EVENT_NAMES.review.singleTapReviewPhoto,
    data: { screen_name: screen, review_id: _id, ...placeData(place) },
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
      ...placeData(place),
    },
  });
  // The lookup returns an object with a single key, so that key is enough to choose the route.
  if ('product' in reviewed) navigation.push('Product', { ...reviewed, previousScreen: screen });
  else navigation.push('Dish', { ...reviewed, previousScreen: screen });
}
