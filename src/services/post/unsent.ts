import { unsentPostsKey } from '@/state/memberChange';

import { unsentTable } from '../unsentTable';
import { asStored, type Run } from './draft';
import type { OutgoingPost } from './outgoingPost';

/** How far a post has come. That alone decides what is still to happen to it, and who does it. */
export type Stage =
  /** Its member is writing it, perhaps after a try that failed: nobody else sends it. */
  | 'written'
  /** It was sent as it stands, and nobody has heard that the server has it. */
  | 'sent'
  /** The server has all of it but its photos. */
  | 'published'
  /** Its member has given it up. Should it arrive all the same, they are told. */
  | 'discarded';

/** A post that is not done with yet. */
export interface UnsentPost extends Run {
  stage: Stage;
  /** What the member wrote and chose. Once the post is out it has its id. */
  draft: OutgoingPost;
}

/** Whether its member has done their part, and the server still lacks some of it. */
export const isUndelivered = ({ stage }: UnsentPost): boolean => stage === 'sent' || stage === 'published';

const posts = unsentTable<UnsentPost>(unsentPostsKey);

const become =
  (stage: Stage) =>
  ({ owner, key, draftName }: Run, draft: OutgoingPost): void =>
    posts.put(owner, { owner, key, draftName, stage, draft: asStored(draft) });

/** The posts of members that are not out yet, and the steps from one stage to the next. */
export const unsent = {
  all: posts.all,
  get: posts.get,
  /** Whenever its form is left or may get lost. */
  write: become('written'),
  /** When its button is pressed, also for another try. */
  send: become('sent'),
  /** As soon as the server has the words. */
  publish: become('published'),
  discard: become('discarded'),
  /** Once its last photo is there, or a discarded post can no longer arrive. */
  end: ({ owner, key }: Pick<Run, 'owner' | 'key'>): void => posts.drop(owner, key),
};
