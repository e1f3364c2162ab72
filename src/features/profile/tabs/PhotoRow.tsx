/*
 * Turns one row of review ids into tiles and has their appearance on the screen reported.
 * `PhotoRow` picks the layout and hands it a callback; the layout calls it with a column and a
 * side length, and each `Photo` then reads its own review from the store.
 */
import type { ReactNode } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppSelector } from '@/state/hooks';
import { selectReview } from '@/state/reviews/selectors';
import { ImpressionTarget } from '@/tracking/ImpressionTarget';
import { impressionTypes } from '@/tracking/impressions';
import { SignalImpressionTarget } from '@/tracking/SignalImpressionTarget';
import { screens } from '@/tracking/vocabulary';

import { BigImageGrid } from './BigImageGrid';
import { goToReview } from './goToReview';
import type { PhotoRowIds } from './photoRows';
import { ReviewTile } from './ReviewTile';
import { TileRow } from './TileRow';
import { UntypedTile } from './UntypedTile';

interface PhotoProps {
  reviewId: string;
  index: number;
  side: number;
  /** Photos of the first row report once that they were seen, all others for how long. */
  isFirst: boolean;
}

function Photo({ reviewId, index, side, isFirst }: PhotoProps) {
  const navigation = useAppNavigation();
  const review = useAppSelector((state) => selectReview(state, reviewId)) ?? undefined;
  // The first row is exempt because `UntypedTile` works out the small side itself and could not
  // fill the large place.
  if (!isFirst && review && !review.type) return <UntypedTile index={index} />;
  const tile = (
    <ReviewTile onPress={() => review && goToReview(navigation, review, index)} review={review} side={side} />
  );
  const seen = { screen: screens.profile, children: tile };
  // A tile without a photo is not tracked, which also covers a review that is not in the store
  // yet.
  if (!review?.images?.[0]) return tile;
  if (isFirst) return <ImpressionTarget {...seen} itemId={reviewId} type={impressionTypes.review} />;
  return (
    <SignalImpressionTarget {...seen} entityId={reviewId} entityType={impressionTypes.review} payload={{ index }} />
  );
}

/** Shows the photos of up to three reviews. */
export function PhotoRow({ row: { reviewIds, isFirst, firstIndex } }: { row: PhotoRowIds }) {
  const renderTile = (column: number, side: number): ReactNode => {
    // The last row may hold fewer than three ids. A missing column gives undefined, and nothing is
    // drawn there.
    const reviewId = reviewIds[column];
    return (
      reviewId && <Photo index={firstIndex + column} isFirst={isFirst} key={column} reviewId={reviewId} side={side} />
    );
  };
  return isFirst ? <BigImageGrid renderTile={renderTile} /> : <TileRow renderTile={renderTile} />;
}
