import { isNotFound } from '@/api/errors';
import { NavigationService } from '@/navigation/NavigationService';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { isInForm } from '../openForms';
import { isBeingSent } from '../sending';
import { findPosted } from './postComment';
import { tellUnposted } from './tellUnposted';
import { type UnsentComment, unsentComments } from './unsent';

const isFree = ({ key }: UnsentComment): boolean => !isBeingSent(key) && !isInForm(key);

/**
 * Finds out what has become of the comments that were on their way when the app, or the last log-in, ended, and tells
 * their writer if one did not arrive.
 */
export const resumeComments = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const writer = selectViewerId(getState());
  if (!writer) return;
  for (const comment of unsentComments.all(writer).filter(isFree)) {
    const { key, asked } = comment;
    try {
      const isPosted = (await findPosted(writer, comment)) !== undefined;
      if (!asked || !isFree(comment)) continue;
      if (isPosted) unsentComments.drop(writer, key);
      else {
        unsentComments.change(writer, key, { asked: undefined });
        dispatch(tellUnposted(comment));
      }
    } catch (error) {
      // Nobody can say anything below a post that was deleted.
      if (isNotFound(error)) unsentComments.drop(writer, key);
    }
  }
};

/** Leads somebody who has just logged in back to what they wanted to say, as a visitor or the last time. */
export const openUnsentComment =
  (viewerId: string | undefined): AppThunk =>
  () => {
    for (const comment of viewerId ? unsentComments.all(undefined) : []) {
      unsentComments.put(viewerId, comment);
      unsentComments.drop(undefined, comment.key);
    }
    const unsent = unsentComments.all(viewerId).at(-1);
    if (!unsent) return;
    const { type, itemId } = unsent;
    NavigationService.navigate({ name: 'Comments', params: { item: { _id: itemId }, type } });
  };
