import { NavigationService } from '@/navigation/NavigationService';
import type { ReviewEntry } from '@/state/reviews/all';
import type { AppThunk, RootState } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { updateField } from './fetchData';

interface UnsentComment {
  type: 'reviews' | 'articles';
  _id: string;
  draft: Pick<ReviewEntry, 'comment' | 'commentAnnotatedText' | 'isBusinessComment' | 'responseTo'>;
}

function unsentIn(state: RootState): UnsentComment[] {
  return (['reviews', 'articles'] as const).flatMap((type) =>
    Object.entries<ReviewEntry | null | undefined>(state[type].all).flatMap(([_id, entry]) => {
      if (!entry?.comment) return [];
      const { comment, commentAnnotatedText, isBusinessComment, responseTo } = entry;
      return { type, _id, draft: { comment, commentAnnotatedText, isBusinessComment, responseTo } };
    }),
  );
}

/** By member. */
const kept = new Map<string, UnsentComment[]>();

/** What a member could not say before they were logged out waits for them, and for nobody else. */
export const keepUnsentComments = (): AppThunk => (_, getState) => {
  const viewerId = selectViewerId(getState());
  if (viewerId) kept.set(viewerId, unsentIn(getState()));
};

/** Leads somebody who has just logged in back to what they wanted to say, as a visitor or the last time. */
export const openUnsentComment =
  (viewerId = ''): AppThunk =>
  (dispatch, getState) => {
    const written = unsentIn(getState());
    const fromLastTime = (kept.get(viewerId) ?? []).filter(({ _id }) => !written.some((one) => one._id === _id));
    kept.delete(viewerId);
    for (const { type, _id, draft } of fromLastTime) {
      dispatch(updateField({ type: type as 'reviews', _id, value: draft }));
    }
    const [unsent] = [...written, ...fromLastTime];
    if (!unsent) return;
    const { type, _id } = unsent;
    const params = { item: { _id }, type: type === 'reviews' ? 'review' : 'article' } as const;
    NavigationService.navigate({ name: 'Comments', params });
  };
