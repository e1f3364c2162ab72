import { removeItem, setItem, storage } from '@/app/storage';
import { currentSession, type Session } from '@/api/session/session';
import { unsentPostsKey } from '@/state/memberChange';

import type { EditBody, NewPostBody } from './bodies';
import type { DraftName, EditedFields, OutgoingPost } from './outgoingPost';

/** A post from the first try to send it until it is published, with its photos, or discarded. */
export interface UnsentPost {
  key: string;
  draftName: DraftName;
  /** What the member wrote and chose, as it was last tried. */
  draft: OutgoingPost;
  /** The name of the country that its form gave it. */
  countryName?: string;
  /** New dishes, brands and products by what was asked for: their ids, or nothing while it is unknown what became of it. */
  made?: Record<string, string>;
  /** The request for the post, while it is unknown what became of it. */
  asked?: { body: NewPostBody; at: number };
  /** The changes of a post, and what was there before them, while it is unknown whether they have reached it. */
  saved?: { body: EditBody; original?: EditedFields };
  /** The post is there; its photos are not with it yet. */
  postId?: string;
  /** The changes are saved; what was taken out of the post is still to be deleted. */
  removed?: { _id?: string }[];
  /** The member was still writing, perhaps after a try that failed: nobody else may send it. */
  isUnfinished?: boolean;
  /** The member does not want it any more, but it may have reached the server. */
  isDiscarded?: boolean;
}

type Posts = Record<string, UnsentPost>;

function read(owner: string | undefined): Posts {
  try {
    return (owner && (JSON.parse(storage.get(unsentPostsKey(owner)) ?? '{}') as Posts)) || {};
  } catch {
    return {};
  }
}

function write(owner: string, posts: Posts): void {
  if (Object.keys(posts).length === 0) void removeItem(unsentPostsKey(owner));
  else void setItem(unsentPostsKey(owner), posts);
}

/**
 * The posts of a member that are not out yet. They outlive the app, a log-out, and whoever else uses the phone until
 * their member is back: the next try has to know what the one before has left on the server.
 */
export const unsent = {
  all: (owner: string | undefined): UnsentPost[] => Object.values(read(owner)),
  get: (owner: string | undefined, key: string): UnsentPost | undefined => read(owner)[key],
  change(owner: string, key: string, change: Partial<Omit<UnsentPost, 'key'>>): void {
    const posts = read(owner);
    const post = { ...posts[key], ...change, key };
    // What is heard late of a post that was forgotten brings nothing of it back.
    if (post.draftName) write(owner, { ...posts, [key]: post as UnsentPost });
  },
  drop(owner: string, key: string): void {
    const { [key]: dropped, ...others } = read(owner);
    if (dropped) write(owner, others);
  },
};

type Running = Map<string, Promise<unknown>>;

/** What is being sent, by the log-in with which it ends. */
const running = new WeakMap<Session, Running>();

const runningNow = (): Running => {
  const session = currentSession();
  const now: Running = running.get(session) ?? new Map<string, Promise<unknown>>();
  running.set(session, now);
  return now;
};

export const isBeingSent = (key: string): boolean => runningNow().has(key);

/** Does one thing at a time with a post. */
export async function whileSending<Result>(key: string, send: () => Promise<Result>): Promise<Result> {
  const now = runningNow();
  const sending = now.get(key)?.then(send, send) ?? send();
  now.set(key, sending);
  try {
    return await sending;
  } finally {
    if (now.get(key) === sending) now.delete(key);
  }
}
