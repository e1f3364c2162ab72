import { isNotFound } from '@/api/errors';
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
 * Part of the log-in. Gives the member the comments that they have written as a visitor. `resumeComments` then tells
 * them of every comment that was not posted, even if they already knew of it before their last log-out.
 */
export function takeOverComments(writer: string): void {
  for (const comment of unsentComments.all(undefined)) {
    unsentComments.put(writer, comment);
    unsentComments.drop(undefined, comment.key);
  }
  for (const { key, stage } of unsentComments.all(writer))
    if (stage === 'back') unsentComments.change(writer, key, { stage: 'sent' });
}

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
