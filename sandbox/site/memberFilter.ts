import type { SandboxContext } from '../frame/viewer';
import { isBlocked } from '../records/people';
import type { World } from '../world/World';

/**
 * Decides which members lists may show: not those who have left, or whom the viewer has blocked. The app sends the
 * viewer's id as "userID".
 */
export const memberFilter =
  (c: SandboxContext, { people }: World) =>
  (memberId: string | undefined): boolean =>
    !people.get(memberId)?.isGone && !isBlocked(people.get(c.req.query('userID')), memberId ?? '');
