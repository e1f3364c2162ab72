import { useEffect, useEffectEvent, useState } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppDispatch } from '@/state/hooks';
import type { ReviewEntry } from '@/state/reviews/all';

import { giveUpAnswer, respondToComment, type Talk } from './draft';

/**
 * A post holds one draft, that of the page in front. Whoever leaves gives up the answer that they had begun; an earlier
 * page of the same talk has its own back with its turn, unless its words were posted or changed from the later one.
 */
export function useOwnDraft<Item extends ReviewEntry>(talk: Talk, item: Item) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { comment, responseTo } = item;
  /** What stood here when something else came in front. */
  const [left, setLeft] = useState<Pick<ReviewEntry, 'comment' | 'responseTo'>>();
  const [fieldKey, setFieldKey] = useState(0);

  const leave = useEffectEvent(() => {
    if (left) return;
    setLeft({ comment, responseTo });
    dispatch(giveUpAnswer(talk));
  });
  const resume = useEffectEvent(() => {
    setLeft(undefined);
    if (left?.comment && left.comment !== comment) setFieldKey(fieldKey + 1);
    else if (left?.responseTo && !comment) dispatch(respondToComment(talk, left.responseTo));
  });
  useEffect(() => {
    const stopLeaving = navigation.addListener('blur', () => leave());
    const stopResuming = navigation.addListener('focus', () => resume());
    return () => {
      stopLeaving();
      stopResuming();
      leave();
    };
  }, [navigation]);

  return {
    /** As this page shows it. */
    item: left ? { ...item, responseTo: left.responseTo } : item,
    /** Changes when the field has to begin anew. */
    fieldKey,
    /** Its words were posted while something else was in front. */
    forget: () => setLeft((known) => known && {}),
  };
}
