import type { ReactNode } from 'react';

import type { ActivityNotificationRecord } from '@/state/records/activity';
import { ImpressionTarget } from '@/tracking/ImpressionTarget';
import { impressionTypes } from '@/tracking/impressions';
import { screens } from '@/tracking/vocabulary';

/** The activities whose cards count as a view of the post that they are about. */
const counted = new Set<ActivityNotificationRecord['type']>([
  'newReviewTag',
  'commentReviewTag',
  'commentReviewSuccess',
  'paymentSuccess',
  'likeReviewSuccess',
  'replyReviewSuccess',
]);

interface Props {
  notif: ActivityNotificationRecord;
  children: ReactNode;
}

/** Records a view of the post that a card is about, for the activities that count. */
export function ConditionalImpressionTarget({ notif: { type, review }, children }: Props) {
  if (!review || !counted.has(type)) return children;
  return (
    <ImpressionTarget
      isMultiTarget
      nestedEntitiesInfo={{
        reviewId: review._id,
        ...(review.type === 'dish' && { dishId: review.dish?._id }),
        ...(review.type === 'product' && { productId: review.product?._id }),
      }}
      screen={screens.activity}
      type={impressionTypes.notification}
    >
      {children}
    </ImpressionTarget>
  );
}
