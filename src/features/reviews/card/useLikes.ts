import { useRef } from 'react';

import { useRecordState } from '@/components/longList/useRecordState';
import { useAppDispatch } from '@/state/hooks';
import { processSignal, SignalType } from '@/tracking/signals';

import { screenName, useCardContext } from '../public/cardContext';
import { toggleLike, type SeenMedia } from './toggleLike';

/** The like handlers of a card, which also remember what was seen of its media. */
export function useLikes(reviewId: string) {
  const dispatch = useAppDispatch();
  const cardContext = useCardContext();
  const [claps, setClaps] = useRecordState(reviewId, 0);
  /** A ref, since nothing renders it. */
  const seen = useRef<SeenMedia & { reviewId: string }>(null);

  const seenMedia = () => {
    if (seen.current?.reviewId !== reviewId) seen.current = { reviewId, index: 0, videoEndTimes: {} };
    return seen.current;
  };
  const like = (isDoubleTap: boolean) => {
    if (dispatch(toggleLike({ reviewId, cardContext, seen: seenMedia(), isDoubleTap }))) setClaps(claps + 1);
  };

  return {
    /** How many likes this card has had from the viewer since it came on the screen. */
    claps,
    like: () => like(false),
    likeByDoubleTap: () => like(true),
    turnPage(index: number) {
      seenMedia().index = index;
      processSignal(SignalType.swipeFeedReviewImage, {
        screen: screenName(cardContext.screen),
        entityId: reviewId,
        index,
      });
    },
    leaveVideo(videoId: string, endTime: number) {
      seenMedia().videoEndTimes[videoId] = endTime;
    },
  };
}
