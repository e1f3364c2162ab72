/*
 * Groups reviews into rows of three and draws such a row. Tapping a tile reports it and opens the
 * review, and tiles with a photo are also watched for impressions.
 */
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { ReviewRecord } from '@/state/records/review';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { ImpressionTarget } from '@/tracking/ImpressionTarget';
import { impressionTypes } from '@/tracking/impressions';
import { screens } from '@/tracking/vocabulary';

import { ReviewTile } from '../tabs/ReviewTile';
import { TileRow } from '../tabs/TileRow';

/** Up to three reviews that stand side by side. */
interface ReviewsInRow {
  _id: string;
  reviews: readonly ReviewRecord[];
}

/**
 * Seven reviews give `ceil(7 / 3)` = 3 rows, with the reviews 0 to 2, 3 to 5, and 6 alone. The
 * row's id comes from its first review, so it stays the same while more reviews are added at the
 * end.
 */
export const rowsOfThree = (reviews: readonly ReviewRecord[]): ReviewsInRow[] =>
  Array.from({ length: Math.ceil(reviews.length / 3) }, (_, row) => ({
    _id: `row ${reviews[row * 3]?._id}`,
    reviews: reviews.slice(row * 3, row * 3 + 3),
  }));

/** Shows the photos of up to three reviews that the viewer applauded. */
export function LikedReviewRow({ reviews }: Pick<ReviewsInRow, 'reviews'>) {
  const navigation = useAppNavigation();
  const open = (review: ReviewRecord) => {
    const screen = screens.likedReviews;
    void sendEvent({ event: EVENT_NAMES.review.singleTapReviewPhoto, data: { screen, review_id: review._id } });
    navigation.push('Review', { review, previousScreen: screen });
  };

  return (
    <TileRow
      renderTile={(column, side) => {
        const review = reviews[column];
        // The last row may hold fewer than three reviews; its remaining columns stay empty.
        if (!review) return null;
        const tile = <ReviewTile key={column} onPress={() => open(review)} review={review} side={side} />;
        // Without a first photo the tile is still shown and can be pressed, but no impression is
        // counted for it.
        if (!review.images?.[0]) return tile;
        return (
          <ImpressionTarget
            itemId={review._id}
            key={column}
            screen={screens.likedItemsGrid}
            type={impressionTypes.review}
          >
            {tile}
          </ImpressionTarget>
        );
      }}
    />
  );
}
