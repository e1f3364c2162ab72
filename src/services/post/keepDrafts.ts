import { isSame } from '@/app/utils/changedFields';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { isBeingSent } from '../sending';
import { keyOf, selectDraft } from './draft';
import { contentOf, isEdited } from './edits';
import type { OutgoingPost } from './outgoingPost';
import { isUndelivered, unsent } from './unsent';

export const isEmpty = ({ images, text, sales }: OutgoingPost): boolean =>
  !images?.length && !text?.trim() && !sales?.title;

/** Whether nothing in a draft is worth storing. For an edited post, only the changes count. */
const hasNothingToKeep = (draft: OutgoingPost): boolean => (draft._id ? !isEdited(draft) : isEmpty(draft));

/** Stores what is in the drafts, so that another post, a log-out or a restart does not lose it. */
export const keepDrafts = (): AppThunk => (_, getState) => {
  const owner = selectViewerId(getState());
  for (const draftName of ['post', 'edit', 'general', 'sales'] as const) {
    const draft = selectDraft(getState(), draftName);
    const key = keyOf(draftName, draft);
    const isPublished = draftName === 'post' && draft._id !== undefined;
    if (!owner || isPublished || draft.loading || isBeingSent(key)) continue;
    const run = { owner, key, draftName };
    const kept = unsent.get(owner, key);
    if (hasNothingToKeep(draft)) {
      if (kept?.stage === 'written') unsent.markDiscarded(run, draft);
      // If exactly this was sent, it is stored already, and must not count as unfinished.
    } else if (!kept || !isUndelivered(kept) || !isSame(contentOf(kept.draft), contentOf(draft)))
      unsent.markWritten(run, draft);
  }
};
