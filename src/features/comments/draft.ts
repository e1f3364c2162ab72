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

/** What the viewer is about to say there. The post or article holds it, so that it outlives the screen. */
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

/** From now on the viewer answers this comment, or none. */
export const respondToComment = (talk: Talk, responseTo: CommentRecord | null): AppThunk =>
  updateDraft(talk, { responseTo });

/** Only a comment that could not be posted is held; it follows what is changed in its field. */
export const changeUnsent =
  (talk: Talk, draft: Pick<Draft, 'comment' | 'commentAnnotatedText'>): AppThunk =>
  (dispatch, getState) => {
    if (selectTalkedAbout(getState(), talk)?.comment) dispatch(updateDraft(talk, draft));
  };

/** An answer that was begun and given up leaves nothing behind; what could not be posted waits with whom it answers. */
export const giveUpAnswer =
  (talk: Talk): AppThunk =>
  (dispatch, getState) => {
    const item = selectTalkedAbout(getState(), talk);
    if (item?.responseTo && !item.comment) dispatch(respondToComment(talk, null));
  };
