import { isRefused } from '@/api/doubt';
import { COLORS } from '@/app/constants/colors';
import { isSame } from '@/app/utils/changedFields';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import type { ImageRecord } from '@/state/records/image';
import { UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { isRepost } from './draft';
import { contentOf } from './edits';
import { deleteImages, handleImages, idsOf } from './images';
import { ownUploads, type PostedPost } from './outgoingPost';
import { deletePosted, findPosted, readPosted } from './publish';
import { whileSending } from '../sending';
import { undoEdit } from './undoEdit';
import { unsent, type UnsentPost } from './unsent';

/** Where the member has seen to the photos since, as by an edit, those that could not be attached are none of the post's. */
async function photosOf(post: PostedPost): Promise<ImageRecord[]> {
  const { images = [] } = await readPosted(post._id);
  if (images.length === 0) return handleImages(post);
  const attached = idsOf(images);
  await deleteImages(idsOf(ownUploads(post)).filter((id) => !attached.includes(id)));
  return images;
}

/** Gives a post the photos that it could not get at first. */
export const attachLate =
  (owner: string, { key, draft }: UnsentPost): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    whileSending(key, async () => {
      const { _id = '' } = draft;
      try {
        const images = await photosOf({ ...draft, _id });
        if (selectReview(getState(), _id)) dispatch({ type: UPDATED_REVIEWS, _id, value: { images } });
      } catch (error) {
        // The post may have been deleted meanwhile.
        if (isRefused(error)) unsent.drop(owner, key);
        return;
      }
      unsent.drop(owner, key);
      showFlashMessage({ backgroundColor: COLORS.hint, message: i18n.t('post.success.repost') });
    });

/** Photos follow a post. */
const saidIn = (post: Parameters<typeof contentOf>[0]) => ({ ...contentOf(post), images: undefined });

/**
 * A post that was sent and not heard of may be there, and then lacks no more than its photos. Should it say something
 * else by now, one more try puts that in its place.
 */
const findOut =
  (owner: string, { key, asked, draft }: UnsentPost): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const _id = asked && (await findPosted(owner, asked));
    // A form that has taken it up meanwhile finds the post by itself.
    const post = unsent.get(owner, key);
    if (post?.stage !== 'sent' || (_id && !isSame(saidIn(asked.body), saidIn(draft)))) return;
    if (_id) {
      const published = { ...post, stage: 'published' as const, draft: { ...draft, _id }, asked: undefined };
      unsent.put(owner, published);
      await dispatch(attachLate(owner, published));
    } else if (isRepost(key)) unsent.drop(owner, key);
  };

const takeBack =
  (owner: string, post: UnsentPost): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { key, asked } = post;
    const _id = asked && (await findPosted(owner, asked));
    if (_id) await deletePosted(_id);
    await whileSending(key, () => dispatch(undoEdit(post)));
    // It may have been changed anew while that was taken back.
    if (unsent.get(owner, key)?.stage === 'discarded') unsent.drop(owner, key);
  };

/** Ends what can be ended without the member. Without a line the next start does it. */
export const settle =
  (owner: string, key: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const post = unsent.get(owner, key);
    try {
      if (post?.stage === 'sent') await dispatch(findOut(owner, post));
      if (post?.stage === 'published') await dispatch(attachLate(owner, post));
      if (post?.stage === 'discarded') await dispatch(takeBack(owner, post));
      if (post?.stage !== 'saved') return;
      await deleteImages(post.removed ?? []);
      // It may be edited again by now.
      if (unsent.get(owner, key)?.stage === 'saved') unsent.drop(owner, key);
    } catch (error) {
      // A post that is gone has nothing to take back.
      if (post?.stage === 'discarded' && isRefused(error)) unsent.drop(owner, key);
    }
  };
