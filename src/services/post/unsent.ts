import { unsentPostsKey } from '@/state/memberChange';

import { unsentTable } from '../unsentTable';
import type { NewPostBody } from './bodies';
import type { TriedEdit } from './edits';
import type { DraftName, OutgoingPost } from './outgoingPost';

/** How far a post has come. That alone decides what is still to happen to it, and who does it. */
type Stage =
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
  /** Changes of a post, while it is unknown whether they have reached it. */
  askedEdit?: TriedEdit;
  /** The ids of the photos that a saved edit has taken out of its post. */
  removed?: string[];
}

/** The posts of members that are not out yet: the next try has to know what the one before has left on the server. */
export const unsent = unsentTable<UnsentPost>(unsentPostsKey);
