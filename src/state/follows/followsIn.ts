import type { FollowStatus } from './reducer';

interface AnswerPart {
  _id?: string;
  /** The author, if this is a post. */
  user?: { _id?: string };
  isFollowed?: boolean;
}

/** Whether the viewer follows each member in an answer: listed ones, authors of posts, senders of notifications. */
export function followsIn(answer: unknown, found: FollowStatus = {}): FollowStatus {
  if (typeof answer !== 'object' || answer === null) return found;
  const { _id, user, isFollowed } = answer as AnswerPart;
  const member = user?._id ?? _id;
  if (member && typeof isFollowed === 'boolean') found[member] = isFollowed;
  for (const part of Object.values(answer)) followsIn(part, found);
  return found;
}
