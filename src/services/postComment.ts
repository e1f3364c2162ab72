import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { pathSegment, toQuery } from '@/api/query';
import { config } from '@/app/config';
import { getTagsToSend } from '@/app/utils/annotatedText';
import { device } from '@/platform/device';
import { selectArticle } from '@/state/articles/selectors';
import type { CommentRecord } from '@/state/records/review';
import type { MemberRecord, ViewerRecord } from '@/state/records/user';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { updateField } from './fetchData';
import { client } from './reviews/client';

/** What can be talked about: its address, how it is read, and its mark for a comment that is on its way. */
const places = {
  reviews: {
    root: config.api.reviews,
    reading: `?${toQuery(client)}`,
    select: selectReview,
    isSending: 'isCommentLoading',
  },
  articles: {
    root: config.api.articles,
    reading: `/get?platform=${device.os}`,
    select: selectArticle,
    isSending: 'isLoading',
  },
} as const;

interface Body {
  text?: string;
  /** The comment above, of an answer. */
  responseTo?: string | null;
}

type Item = Pick<
  ReviewEntry,
  '_id' | 'comment' | 'commentAnnotatedText' | 'responseTo' | 'isLoading' | 'isCommentLoading'
>;

/** Answers are one level deep: an answer to an answer stands under the same comment. */
const wordsOf = ({ comment, commentAnnotatedText, responseTo }: Item, author?: MemberRecord) => ({
  text: comment,
  ...(responseTo && { responseTo: responseTo.responseTo ?? responseTo._id }),
  receiver: (responseTo ? responseTo.user : author)?._id,
  platform: device.os,
  ...(commentAnnotatedText && {
    annotatedText: commentAnnotatedText,
    taggedEntities: getTagsToSend(commentAnnotatedText),
  }),
});

type Posted = Pick<CommentRecord, '_id'> & Partial<CommentRecord>;

/** By writer, place and words: the comments that were there before, of requests that got no good answer. */
const doubts = new Map<string, readonly string[]>();

/**
 * Posts the same words once, however often that is tried: when only the answer was lost, also by a log-out, they are
 * there already. Nothing comes back for a comment that was refused.
 */
async function postOnce(
  address: string,
  body: Body,
  writer: string,
  known: readonly string[],
  readComments: () => Promise<readonly CommentRecord[]>,
): Promise<Posted | undefined> {
  const words = JSON.stringify([writer, address, body]);
  const doubted = doubts.get(words);
  const earlier = doubted ?? known;

  const find = async () => {
    const found = (await readComments()).find(
      ({ _id, user, text, responseTo }) =>
        !earlier.includes(_id) &&
        user?._id === writer &&
        text?.trim() === body.text?.trim() &&
        (responseTo ?? null) === (body.responseTo ?? null),
    );
    if (found) doubts.delete(words);
    return found;
  };

  const posted = doubted && (await find());
  if (posted) return posted;
  doubts.set(words, earlier);
  try {
    const { data } = await http.put(address, body);
    doubts.delete(words);
    return !isRefusal(data) && data?._id ? { _id: data._id } : undefined;
  } catch {
    return find();
  }
}

interface NewComment {
  type: keyof typeof places;
  /** The post or article with the comment that was typed. */
  item: Item;
  /** Of the post or article. */
  author?: MemberRecord;
  viewer?: Partial<ViewerRecord>;
  /** What the server wants to know beside the words. */
  body: object;
  /** In whose name the viewer writes. */
  business?: Pick<CommentRecord, 'restaurant' | 'brand'>;
}

/** Posts the typed comment, and tells whether it was accepted. Until then what was typed stays. */
export const postComment =
  ({ type, item, author, viewer = {}, body: aboutItem, business }: NewComment): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { root, reading, select, isSending } = places[type];
    const { _id = '' } = item;
    const { _id: writer, username, avatar } = viewer;
    const stored = (): ReviewEntry | null | undefined => select(getState(), _id);
    // The screen may not have drawn the first press yet.
    const isBusy = item[isSending] || stored()?.[isSending];
    if (!writer || !_id || !item.comment?.trim() || isBusy) return false;

    const update = (value: ReviewEntry) => {
      // The post may have been deleted meanwhile.
      if (stored() !== null) dispatch(updateField({ type: type as 'reviews', _id, value }));
    };
    const comments = () => stored()?.comments ?? [];
    const address = `${root}${pathSegment(_id)}`;
    const readComments = async () => (await http.get(`${address}${reading}`)).data?.comments ?? [];

    update({ [isSending]: true });
    const known = comments().map((comment) => comment._id);
    const body: Body = { ...aboutItem, ...wordsOf(item, author) };
    const posted = await postOnce(`${address}/comments`, body, writer, known, readComments).catch(() => undefined);
    if (!posted) {
      update({ [isSending]: false });
      return false;
    }
    const comment = {
      ...body,
      user: { _id: writer, username, avatar },
      createdAt: new Date().toISOString(),
      ...posted,
      ...business,
    } as CommentRecord;
    // Others may have written meanwhile, and the post may have been read again.
    const others = comments().filter((one) => one._id !== comment._id);
    update({
      [isSending]: false,
      comments: [...others, comment],
      comment: '',
      commentAnnotatedText: '',
      responseTo: null,
    });
    return true;
  };
