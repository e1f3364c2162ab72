import { unsentPostsKey } from '@/state/memberChange';

import { unsentTable } from '../unsentTable';
import { asStored, type Run } from './draft';
import type { OutgoingPost } from './outgoingPost';

/*
 * Nothing that a member writes may get lost, and nothing may be published twice, even if the app is closed or the
 * member logs out meanwhile. So the phone stores every post until the server has all of it, together with how far it
 * has come.
 */

/** How far a post has come. This alone decides what happens next. */
export type Stage =
  /** Its member is writing it, perhaps after a failed try. Only they can send it. */
  | 'written'
  /** It was sent like this, but the server has not confirmed it. */
  | 'sent'
  /** The server has all of it but its photos. */
  | 'published'
  /** Its member has discarded it. If it arrives after all, they are told. */
  | 'discarded';

/** A post that the server does not have yet, or not with all its photos. */
export interface UnsentPost extends Run {
  stage: Stage;
  /** What the member wrote and chose. Once the post is published, this has its id. */
  draft: OutgoingPost;
}

/** Whether its member has sent it, and the server still lacks some of it. */
export const isUndelivered = ({ stage }: UnsentPost): boolean => stage === 'sent' || stage === 'published';

const posts = unsentTable<UnsentPost>(unsentPostsKey);

const moveTo =
  (stage: Stage) =>
  ({ owner, key, draftName }: Run, draft: OutgoingPost): void =>
    posts.put(owner, { owner, key, draftName, stage, draft: asStored(draft) });

/** The posts that the server does not have completely, and the steps from one stage to the next. */
export const unsent = {
  all: posts.all,
  get: posts.get,
  /** Call this when the form of a post closes, and whenever its content might get lost. */
  markWritten: moveTo('written'),
  /** Call this when the member presses the button that sends the post, also for another try. */
  markSent: moveTo('sent'),
  /** Call this as soon as the server has the text. */
  markPublished: moveTo('published'),
  markDiscarded: moveTo('discarded'),
  /** Call this once the server has the last photo, or when a discarded post can no longer arrive. */
  forget: ({ owner, key }: Pick<Run, 'owner' | 'key'>): void => posts.drop(owner, key),
};
