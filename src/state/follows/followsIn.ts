import type { FollowStatus } from './reducer';

interface Telling {
  _id?: string;
  /** Of a post. */
  user?: { _id?: string };
  isFollowed?: boolean;
}

/** Whom the viewer follows of all those that an answer names: members, authors of posts, senders of notices. */
export function followsIn(answer: unknown, found: FollowStatus = {}): FollowStatus {
  if (typeof answer !== 'object' || answer === null) return found;
  const { _id, user, isFollowed } = answer as Telling;
  const member = user?._id ?? _id;
  if (member && typeof isFollowed === 'boolean') found[member] = isFollowed;
  for (const part of Object.values(answer)) followsIn(part, found);
  return found;
}
