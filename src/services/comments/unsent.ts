import { unsentCommentsKey } from '@/state/memberChange';
import type { CommentRecord } from '@/state/records/review';

import { unsentTable } from '../unsentTable';

/** Where people talk. */
export interface Talk {
  /** Posts of every kind are reviews here. */
  type: 'review' | 'article';
  /** Of the post or article. */
  itemId: string;
}

export interface WrittenComment extends Talk {
  key: string;
  text: string;
  /** The same with its mentions marked. */
  annotatedText: string;
  /** The comment that is answered. */
  responseTo: CommentRecord | null;
  /** In the name of the reviewed restaurant or brand, or their own; nothing until its writer has chosen. */
  isBusiness?: boolean;
}

export interface UnsentComment extends WrittenComment {
  /**
   * Nothing while it is only being written. `sent`: its writer has not heard yet what became of it. `changed`: it was
   * posted after all, as it was before they changed it. `back`: it waits for them, as they know.
   */
  stage?: 'sent' | 'changed' | 'back';
}

/** The comments that nobody has taken yet, by the drafts in which they were written. */
export const unsentComments = unsentTable<UnsentComment>(unsentCommentsKey);
