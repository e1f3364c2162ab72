import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { useAppDispatch } from '@/state/hooks';
import type { CommentRecord } from '@/state/records/review';
import type { ReviewEntry } from '@/state/reviews/all';

import { changeUnsent, type Talk } from './draft';

/** How somebody is about to speak: to whom, and in whose name. */
export interface Address {
  responseTo: CommentRecord | null;
  /** In the name of the reviewed restaurant or brand. */
  isBusiness: boolean;
}

const addressOf = ({ comment, responseTo = null, isBusinessComment = false }: ReviewEntry): Address =>
  comment ? { responseTo, isBusiness: isBusinessComment } : { responseTo: null, isBusiness: false };

/**
 * What is being written belongs to its page. The post or article holds only what could not be posted: a page begins
 * with that, and begins anew when it was posted from a later page of the same talk.
 */
export function usePageDraft(talk: Talk, item: ReviewEntry, toAnswer: CommentRecord | null = null) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { comment: unsent } = item;
  const isSending = talk.type === 'review' ? item.isCommentLoading : item.isLoading;
  /** Nothing as long as something is on its way that was sent before this page was opened. */
  const [address, setAddress] = useState<Address>();
  const [fieldKey, setFieldKey] = useState(0);
  const [seen, setSeen] = useState({ isFocused, unsent });

  if (!address && !isSending) setAddress(unsent ? addressOf(item) : { responseTo: toAnswer, isBusiness: false });
  if (seen.isFocused !== isFocused || (isFocused && seen.unsent !== unsent)) {
    setSeen({ isFocused, unsent: isFocused ? unsent : seen.unsent });
    if (isFocused && !seen.isFocused && seen.unsent && seen.unsent !== unsent) {
      setAddress(addressOf(item));
      setFieldKey(fieldKey + 1);
    }
  }

  const change = (part: Partial<Address>) => {
    setAddress((known = addressOf(item)) => ({ ...known, ...part }));
    const { responseTo, isBusiness } = part;
    if (responseTo !== undefined) dispatch(changeUnsent(talk, { responseTo }));
    if (isBusiness !== undefined) dispatch(changeUnsent(talk, { isBusinessComment: isBusiness }));
  };

  return {
    address,
    /** Changes when the field has to begin anew. */
    fieldKey,
    answer: (responseTo: CommentRecord | null) => change({ responseTo }),
    speakAs: (isBusiness: boolean) => change({ isBusiness }),
    /** The viewer may answer somebody else by now. */
    endAnswer: (posted: CommentRecord | null) =>
      setAddress((known) => known && (known.responseTo === posted ? { ...known, responseTo: null } : known)),
  };
}
