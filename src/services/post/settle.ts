import { COLORS } from '@/app/constants/colors';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import { UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { isRefused } from './failure';
import { handleImages, deleteImages } from './images';
import { deletePosted, findPosted } from './publish';
import { isRepost } from './run';
import { undoEdit } from './undoEdit';
import { unsent, type UnsentPost, whileSending } from './unsent';

/** Gives a post the photos that it could not get at first. */
export const attachLate =
  (owner: string, { key, draft }: UnsentPost, _id: string): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    whileSending(key, async () => {
      const { images, attached } = handleImages({ ...draft, _id });
      try {
        await attached;
      } catch (error) {
        // The post may have been deleted meanwhile.
        if (isRefused(error)) unsent.drop(owner, key);
        return;
      }
      unsent.drop(owner, key);
      if (selectReview(getState(), _id)) dispatch({ type: UPDATED_REVIEWS, _id, value: { images } });
      showFlashMessage({ backgroundColor: COLORS.hint, message: i18n.t('post.success.repost') });
    });

/** Finds out what became of a post whose last request got no answer, and ends what can be ended without its member. */
export const settle =
  (owner: string, post: UnsentPost): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { key, asked, isDiscarded, isUnfinished, removed } = post;
    try {
      // What was changed after the last try takes its place with the next one.
      const isOutdated = isUnfinished && !isDiscarded;
      const postId = post.postId ?? (!isOutdated && asked && (await findPosted(owner, asked)));
      if (postId && !isDiscarded) {
        // A form that has taken it up meanwhile finds the post by itself.
        if (!unsent.get(owner, key)) return;
        unsent.change(owner, key, { postId, asked: undefined });
        await dispatch(attachLate(owner, post, postId));
        return;
      }
      if (postId) await deletePosted(postId);
      if (removed) await deleteImages(removed);
      if (isDiscarded) await whileSending(key, () => dispatch(undoEdit(post)));
      // It may have been changed anew while that was taken back.
      if (isDiscarded && !unsent.get(owner, key)?.isDiscarded) return;
      if (isDiscarded || removed || isRepost(key)) unsent.drop(owner, key);
    } catch (error) {
      // Without a line the next start asks again. A post that is gone has nothing to take back.
      if (isDiscarded && isRefused(error)) unsent.drop(owner, key);
    }
  };

/** Forgets a post that its member has discarded, also where it has reached the server without their knowledge. */
export const forget =
  (owner: string, key: string): AppThunk =>
  (dispatch) => {
    const post = unsent.get(owner, key);
    if (!post?.asked && !post?.saved) {
      unsent.drop(owner, key);
      return;
    }
    unsent.change(owner, key, { isDiscarded: true });
    void dispatch(settle(owner, { ...post, isDiscarded: true }));
  };
