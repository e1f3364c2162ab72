import { updateField } from '@/services/fetchData';
import { selectArticle } from '@/state/articles/selectors';
import type { CommentRecord } from '@/state/records/review';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk, RootState } from '@/state/types';

/** Where people talk. */
export interface Talk {
  /** Posts of every kind are reviews here. */
  type: 'review' | 'article';
  /** Of the post or article. */
  itemId: string;
}

/** What the viewer could not post there. The post or article holds it, so that it outlives the screen. */
interface Draft {
  comment?: string;
  commentAnnotatedText?: string;
  /** Written in the name of the reviewed restaurant or brand. */
  isBusinessComment?: boolean;
  responseTo?: CommentRecord | null;
}

export const selectTalkedAbout = (state: RootState, { type, itemId }: Talk) =>
  type === 'review' ? selectReview(state, itemId) : selectArticle(state, itemId);

export const updateDraft = ({ type, itemId }: Talk, value: Draft): AppThunk =>
  updateField({ type: type === 'review' ? 'reviews' : 'articles', _id: itemId, value });

/** It follows what is changed on its page. */
export const changeUnsent =
  (talk: Talk, draft: Draft): AppThunk =>
  (dispatch, getState) => {
    if (selectTalkedAbout(getState(), talk)?.comment) dispatch(updateDraft(talk, draft));
  };
