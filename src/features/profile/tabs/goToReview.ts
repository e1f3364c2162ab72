import type { AppNavigation } from '@/navigation/routes';
import type { ReviewEntry } from '@/state/reviews/all';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { entities, screens } from '@/tracking/vocabulary';

/** Opens a review of the grid; `index` is its position there. */
export function goToReview(navigation: AppNavigation, review: ReviewEntry, index: number): void {
  const { _id, type, images, product, dish } = review;
  const image_id = images?.[0]?._id;
  // `owner` is true on every profile, and not only on the viewer's own.
  void sendEvent({ event: EVENT_NAMES.profile.tapReviewOnGrid, data: { owner: true, grid_index: index } });
  void sendEvent({
    event: EVENT_NAMES.media.tapMedia,
    data: {
      screen_name: screens.profile,
      entity_id: _id,
      entity_type: type === 'general' ? entities.post : entities.review,
      ...(image_id && { image_id }),
      ...(product && { product_id: product._id }),
      ...(dish && { dish_id: dish._id }),
      ...(index > -1 && { list_index: index }),
    },
  });
  navigation.push('Review', { review, previousScreen: screens.profile });
}
