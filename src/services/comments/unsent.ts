import { unsentCommentsKey } from '@/state/memberChange';
import type { CommentRecord } from '@/state/records/review';

import { unsentTable } from '../unsentTable';

/** What is commented on. */
export interface CommentTarget {
  /** Posts of every kind are reviews here. */
  type: 'review' | 'article';
  /** The id of the post or article. */
  itemId: string;
}

export interface CommentDraft extends CommentTarget {
  key: string;
  text: string;
  /** `text` with its mentions marked. */
  annotatedText: string;
  /** The comment that is answered. */
  responseTo: CommentRecord | null;
  /** Whether it is in the name of the reviewed restaurant or brand. Absent until its writer has chosen. */
  isBusiness?: boolean;
}

export interface UnsentComment extends CommentDraft {
  /**
   * Absent until the writer has pressed the button. `sent`: they do not know yet what became of the comment. `changed`:
   * it was posted, but with an older text. `back`: it was not posted, and they know.
   */
  stage?: 'sent' | 'changed' | 'back';
}

/** The comments that the server does not have yet, by the keys of their drafts. */
export const unsentComments = unsentTable<UnsentComment>(unsentCommentsKey);
