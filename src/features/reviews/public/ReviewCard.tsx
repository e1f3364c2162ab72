import { memo } from 'react';

import { ErrorBoundary } from '@/components/errors/ErrorBoundary';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { selectReview } from '@/state/reviews/selectors';

import { CardBody } from '../card/CardBody';
import { isCardReview } from '../card/cardReview';
import { CardContextProvider, type CardContext } from './cardContext';

interface Props extends Omit<CardContext, 'index'> {
  reviewId: string;
  index?: number;
}

/** A review, post or listing at full size. It follows its record in the store, and nothing else of the store. */
export const ReviewCard = memo(function ReviewCard({ reviewId, screen, index = -1, feedType }: Props) {
  const review = useAppSelector((state) => selectReview(state, reviewId));
  const language = useAppSelector(selectDeviceLanguage);
  if (!isCardReview(review)) return null;

  return (
    <ErrorBoundary language={language} resetKey={reviewId} reviewID={reviewId} source="ReviewCard">
      {/* The key renders the card again in another language, since dates and names do not change by themselves. */}
      <CardContextProvider feedType={feedType} index={index} key={language} screen={screen}>
        <CardBody review={review} />
      </CardContextProvider>
    </ErrorBoundary>
  );
});
