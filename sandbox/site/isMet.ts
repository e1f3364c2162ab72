import type { SandboxContext } from '../frame/viewer';
import { isBlocked } from '../records/people';
import type { World } from '../world/World';

/**
 * Whether lists may show a member: not one who has left, or whom the reader has blocked. The app sends the reader's id.
 */
export const isMet =
  (c: SandboxContext, { people }: World) =>
  (memberId: string | undefined): boolean =>
    !people.get(memberId)?.isGone && !isBlocked(people.get(c.req.query('userID')), memberId ?? '');
