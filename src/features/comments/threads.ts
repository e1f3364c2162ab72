import type { CommentRecord } from '@/state/records/review';

interface Thread {
  comment: CommentRecord;
  replies: CommentRecord[];
}

/** Each comment with its replies. Replies to a missing comment are left out. */
export function threadsOf(comments: readonly CommentRecord[]): Thread[] {
  const threads = new Map<string, Thread>();
  for (const comment of comments) if (!comment.responseTo) threads.set(comment._id, { comment, replies: [] });
  for (const reply of comments) if (reply.responseTo) threads.get(reply.responseTo)?.replies.push(reply);
  return [...threads.values()];
}

const timeOf = ({ createdAt = '' }: CommentRecord): number => Date.parse(createdAt) || 0;

export const oldestFirst = (comments: readonly CommentRecord[]): CommentRecord[] =>
  [...comments].sort((one, other) => timeOf(one) - timeOf(other));
