import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { pathSegment, toQuery } from '@/api/query';
import { currentSession, type Session } from '@/api/session/session';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import { selectArticle } from '@/state/articles/selectors';
import type { CommentRecord } from '@/state/records/review';
import type { ViewerRecord } from '@/state/records/user';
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

type Posted = Pick<CommentRecord, '_id'> & Partial<CommentRecord>;

/** By what was sent and where to: the comments that were there before, of requests that got no good answer. */
const doubts = new WeakMap<Session, Map<string, readonly string[]>>();

/**
 * Posts the same words once, however often that is tried: when only the answer was lost, they are there already.
 * Nothing comes back for a comment that was refused.
 */
async function postOnce(
  address: string,
  body: Body,
  author: string,
  known: readonly string[],
  readComments: () => Promise<readonly CommentRecord[]>,
): Promise<Posted | undefined> {
  const session = currentSession();
  const open = doubts.get(session) ?? new Map<string, readonly string[]>();
  doubts.set(session, open);
  const words = JSON.stringify([address, body]);
  const before = open.get(words);

  const find = async (earlier: readonly string[]) => {
    const found = (await readComments()).find(
      ({ _id, user, text, responseTo }) =>
        !earlier.includes(_id) &&
        user?._id === author &&
        text?.trim() === body.text?.trim() &&
        (responseTo ?? null) === (body.responseTo ?? null),
    );
    if (found) open.delete(words);
    return found;
  };

  const posted = before && (await find(before));
  if (posted) return posted;
  try {
    const { data } = await http.put(address, body);
    open.delete(words);
    return !isRefusal(data) && data?._id ? { _id: data._id } : undefined;
  } catch {
    const earlier = before ?? known;
    open.set(words, earlier);
    return find(earlier);
  }
}

interface NewComment {
  type: keyof typeof places;
  /** The post or article with the comment that was typed. */
  item: Pick<ReviewEntry, '_id' | 'comment' | 'responseTo' | 'isLoading' | 'isCommentLoading'>;
  viewer?: Partial<ViewerRecord>;
  body: Body;
  /** In whose name the viewer writes. */
  business?: Pick<CommentRecord, 'restaurant' | 'brand'>;
}

/** Posts the typed comment, and tells whether it was accepted. Until then what was typed stays. */
export const postComment =
  ({ type, item, viewer = {}, body, business }: NewComment): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { root, reading, select, isSending } = places[type];
    const { _id = '' } = item;
    const { _id: author, username, avatar } = viewer;
    const stored = (): ReviewEntry | null | undefined => select(getState(), _id);
    // The screen may not have drawn the first press yet.
    const isBusy = item[isSending] || stored()?.[isSending];
    if (!author || !_id || !item.comment?.trim() || isBusy) return false;

    const update = (value: ReviewEntry) => {
      // The post may have been deleted meanwhile.
      if (stored() !== null) dispatch(updateField({ type: type as 'reviews', _id, value }));
    };
    const comments = () => stored()?.comments ?? [];
    const address = `${root}${pathSegment(_id)}`;
    const readComments = async () => (await http.get(`${address}${reading}`)).data?.comments ?? [];

    update({ [isSending]: true });
    const known = comments().map((comment) => comment._id);
    const posted = await postOnce(`${address}/comments`, body, author, known, readComments).catch(() => undefined);
    if (!posted) {
      update({ [isSending]: false });
      return false;
    }
    const comment = {
      ...body,
      user: { _id: author, username, avatar },
      createdAt: new Date().toISOString(),
      ...posted,
      ...business,
    } as CommentRecord;
    // Others may have written meanwhile, and the post may have been read again.
    const others = comments().filter((one) => one._id !== comment._id);
    // The viewer may answer somebody else by now.
    const isNextBegun = stored()?.responseTo && stored()?.responseTo !== item.responseTo;
    update({
      [isSending]: false,
      comments: [...others, comment],
      comment: '',
      commentAnnotatedText: '',
      ...(!isNextBegun && { responseTo: null }),
    });
    return true;
  };
