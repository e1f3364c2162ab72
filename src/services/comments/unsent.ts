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

/** What the server is told of a comment. */
export interface CommentBody {
  text: string;
  /** The comment above, of an answer. */
  responseTo?: string | null;
}

export interface WrittenComment extends Talk {
  key: string;
  text: string;
  /** The same with its mentions marked. */
  annotatedText: string;
  /** The comment that is answered. */
  responseTo: CommentRecord | null;
  /** In the name of the reviewed restaurant or brand. */
  isBusiness: boolean;
}

export interface UnsentComment extends WrittenComment {
  /** The request, while it is unknown what became of it, and the comments that were there before it. */
  asked?: { body: CommentBody; known: readonly string[] };
}

/** The comments that nobody has taken yet, by the drafts in which they were written. */
export const unsentComments = unsentTable<UnsentComment>(unsentCommentsKey);
