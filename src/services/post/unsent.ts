import { readItem, removeItem, setItem } from '@/app/storage';
import { unsentPostsKey } from '@/state/memberChange';

import type { EditBody, NewPostBody } from './bodies';
import type { DraftName, EditedFields, OutgoingPost } from './outgoingPost';

/** How far a post has come. That alone decides what is still to happen to it, and who does it. */
export type Stage =
  /** Its member is writing it, perhaps after a try that failed: nobody else sends it. */
  | 'written'
  /** It was sent as it stands. One more try, or a look at the server, brings it out. */
  | 'sent'
  /** It is out, and its photos are still to follow. */
  | 'published'
  /** Its changes are saved, and what was taken out of it is still to be deleted. */
  | 'saved'
  /** Nobody wants it any more: it is to be taken back from where it may have got to. */
  | 'discarded';

/** A post that is not done with yet, and what its tries may have left on the server. */
export interface UnsentPost {
  key: string;
  draftName: DraftName;
  stage: Stage;
  /** What the member wrote and chose. Once the post is out it has its id. */
  draft: OutgoingPost;
  /** New dishes, brands and products by what was asked for: their ids, or nothing while it is unknown what became of it. */
  made?: Record<string, string>;
  /** The request for the post, while it is unknown what became of it. */
  asked?: { body: NewPostBody; at: number };
  /** The changes of a post, and what was there before them, while it is unknown whether they have reached it. */
  askedEdit?: { body: EditBody; original: EditedFields };
}

type Posts = Record<string, UnsentPost>;

/** Their nulls stay: the next try compares them with what it would send. */
function read(owner: string | undefined): Posts {
  try {
    return (owner && (JSON.parse(readItem(unsentPostsKey(owner)) ?? '{}') as Posts)) || {};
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
  put: (owner: string, post: UnsentPost): void => write(owner, { ...read(owner), [post.key]: post }),
  /** What is heard late of a post that was forgotten brings nothing of it back. */
  change(owner: string, key: string, change: Partial<Omit<UnsentPost, 'key'>>): void {
    const post = read(owner)[key];
    if (post) unsent.put(owner, { ...post, ...change });
  },
  drop(owner: string, key: string): void {
    const { [key]: dropped, ...others } = read(owner);
    if (dropped) write(owner, others);
  },
};
