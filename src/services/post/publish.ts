import { isFromThen, Refusal } from '@/api/doubt';
import { http } from '@/api/http';
import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import type { ReviewRecord } from '@/state/records/review';
import type { AppThunk } from '@/state/types';

import { type Deed, type Done, make, findOutcome } from '../deed';
import { clientInfo } from '../reviews/clientInfo';
import type { NewPostBody } from './bodies';
import type { Run } from './draft';

/*
 * If the answer to a new post gets lost, the server may have published it, and another try would publish it twice. New
 * posts have no id that the phone knows, so this file recognises them among the member's latest posts by their content.
 */

interface Sent {
  body: NewPostBody;
  /** The ids of the member's earlier posts. */
  known: string[];
}

/** The id of a new post, and what was sent for it. */
export type Published = Done<Sent, string>;

/** Posts that are known to have arrived. None of them can be the result of another try, even with the same text. */
const answeredIds = new Set<string>();

const noteAnswered = <Found extends Published | undefined>(found: Found): Found => {
  if (found) answeredIds.add(found.result);
  return found;
};

const subjects = ['restaurant', 'dish', 'brand', 'product', 'review'] as const;

/** Photos are added later, so a new post has none. */
const isWhatWasSent = (post: ReviewRecord, { body, known }: Sent): boolean =>
  !known.includes(post._id) &&
  !answeredIds.has(post._id) &&
  !post.images?.length &&
  (post.text ?? '').trim() === (body.text ?? '') &&
  post.sales?.title === body.sales?.title &&
  subjects.every((subject) => post[subject]?._id === body[subject]);

/** `about` includes the dish or product, since no edit can change that: a review of another dish is another post. */
const newPostDeed = ({ owner, key }: Run, body: NewPostBody): Pick<Deed<Sent, string>, 'about' | 'look'> => ({
  about: ['new', key, ...subjects.map((subject) => body[subject])].join(' '),
  async look(sent, sentAt) {
    const newest = { sort: 'createdAt', ascending: false, skip: 0, limit: 9, lean: true };
    const query = toQuery({ types: body.type, user: owner, ...newest, ...clientInfo });
    const { data } = await http.get<ReviewRecord[]>(`${config.api.reviews}query/${query}`);
    if (!Array.isArray(data)) throw new Error('The answer is no list');
    return data.find((post) => isFromThen(post.createdAt, sentAt) && isWhatWasSent(post, sent))?._id;
  },
});

async function send(body: NewPostBody): Promise<string> {
  const { data } = await http.post<{ success?: boolean; _id?: string }>(config.api.reviews, body);
  if (data?.success !== true || !data._id) throw new Refusal('The server did not take the post');
  return data._id;
}

/** Creates a post on the server, once. If an earlier try has created it, the result tells what that try has sent. */
export const publish =
  (run: Run, body: NewPostBody): AppThunk<Promise<Published>> =>
  async (dispatch, getState) => {
    const isByWriter = ({ user }: Partial<ReviewRecord>) => user?._id === run.owner;
    const known = Object.entries(getState().reviews.all).flatMap(([id, post]) =>
      post && isByWriter(post) ? [id] : [],
    );
    return noteAnswered(
      await dispatch(make({ ...newPostDeed(run, body), what: { body, known }, send: () => send(body) })),
    );
  };

/** Finds out what has become of a post whose answer was lost. */
export const findPublished =
  (run: Run, body: NewPostBody): AppThunk<Promise<Published | undefined>> =>
  async (dispatch) =>
    noteAnswered(await dispatch(findOutcome(newPostDeed(run, body))));
