import type { SandboxContext } from '../frame/viewer';
import { isBlocked } from '../records/people';
import type { World } from '../world/World';

/** Whether lists may name a member. The app says who reads them: nobody meets whom they have blocked, or who has left. */
export const isMet =
  (c: SandboxContext, { people }: World) =>
  (memberId: string | undefined): boolean =>
    !people.get(memberId)?.isGone && !isBlocked(people.get(c.req.query('userID')), memberId ?? '');
