import { isNotFound } from '@/api/errors';
import { NavigationService } from '@/navigation/NavigationService';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { findOutcome } from '../deed';
import { isInForm } from '../openForms';
import { isBeingSent, runInTurn } from '../sending';
import { commentDeed, notePosted } from './postComment';
import { tellUnposted } from './tellUnposted';
import { type UnsentComment, unsentComments } from './unsent';

const resume =
  (writer: string, comment: UnsentComment): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { key, text, stage } = comment;
    try {
      const done = await dispatch(findOutcome(commentDeed(writer, comment)));
      const isUnchanged = done?.what.body.text.trim() === text.trim();
      if (done) dispatch(notePosted(comment, { ...done, isUnchanged }));
      const isUnposted = done ? !isUnchanged : stage === 'sent';
      if (isUnposted) dispatch(tellUnposted(comment));
    } catch (error) {
      // The post was deleted, and nobody can comment on it any more.
      if (isNotFound(error)) unsentComments.drop(writer, key);
    }
  };

/**
 * Finds out what has become of the comments that were on their way when the app was closed, or at the last log-out, and
 * tells their writer if one did not arrive.
 */
export const resumeComments = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const writer = selectViewerId(getState());
  if (!writer) return;
  const waiting = unsentComments.all(writer).filter(({ key }) => !isBeingSent(key) && !isInForm(key));
  await Promise.all(waiting.map((comment) => runInTurn(comment.key, () => dispatch(resume(writer, comment)))));
};

/** After a log-in, opens the comment that its writer could not post as a visitor, or before their last log-out. */
export const openUnsentComment =
  (viewerId: string | undefined): AppThunk =>
  () => {
    for (const comment of viewerId ? unsentComments.all(undefined) : []) {
      unsentComments.put(viewerId, comment);
      unsentComments.drop(undefined, comment.key);
    }
    const unsent = unsentComments.all(viewerId).findLast(({ stage }) => stage);
    if (!unsent) return;
    const { key, type, itemId } = unsent;
    // Lead there only once.
    unsentComments.change(viewerId, key, { stage: undefined });
    NavigationService.navigate({ name: 'Comments', params: { item: { _id: itemId }, type } });
  };
